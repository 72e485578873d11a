import type { MapScreenParams } from '@core/frame/stacks/MapStackNavigator'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import type { NestedScreenTarget, ScreenTarget, TabStacks } from '@core/ui/navigation/routes'
import type { EventWithSchedules } from '@events/EventWithSchedules'

/** Opens a screen from anywhere in the app, also outside React components. Does nothing until the navigators are mounted. */
export function navigateToNestedScreen({ tab, ...target }: NestedScreenTarget) {
  // destructuring loses the type relation between a tab and its screens
  if (navigationRef.isReady()) openInTabs(tab, target as ScreenTarget<TabStacks[typeof tab]>)
}

type Return = { returnTo?: 'Plan' }

/** Opens the event in the tab that back navigation should return to. Defaults to home. */
export const navigateToEventDetail = (event: EventWithSchedules, { returnTo }: { returnTo?: 'Plan' | 'Tipboard' } = {}) =>
  navigateToNestedScreen({ tab: returnTo ?? 'Home', screen: 'EventDetailScreen', params: { event } })

export const navigateToEventsList = () => navigateToNestedScreen({ tab: 'Home', screen: 'EventListScreen' })

export const navigateToPlanMode = () => navigateToNestedScreen({ tab: 'Plan', screen: 'PlanScreen' })

let focusRequests = 0

/** A new id reloads the map page, so that it focuses on the point again, even if it is the same one. */
export function createMapFocusRequestId() {
  focusRequests += 1
  return focusRequests
}

const backToPlan: MapScreenParams['backButton'] = { accessibilityLabel: 'Back to plan', target: { tab: 'Plan', screen: 'PlanScreen' } }

type PoiOptions = Return & Pick<MapScreenParams, 'backButton' | 'startWalkingDirections'>

/** Shows the point on the map. With an empty id, opens the map without focusing on a point. */
export function navigateToPoiDetail(poiId: string, { returnTo, backButton, startWalkingDirections }: PoiOptions = {}) {
  const back = backButton ?? (returnTo && backToPlan)
  const params = {
    poiId,
    focusRequestId: createMapFocusRequestId(),
    ...(back && { backButton: back }),
    ...(startWalkingDirections && { startWalkingDirections }),
  }
  navigateToNestedScreen({ tab: 'Map', screen: 'MapScreen', params })
}
