import type { MapScreenParams } from '@core/frame/stacks/MapStackNavigator'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import type { NestedScreenTarget, ScreenTarget, TabStacks } from '@core/ui/navigation/routes'
import type { EventWithSchedules } from '@events/EventWithSchedules'

/** From anywhere in the app, also outside all screens. Before there are any it does nothing. */
export function navigateToNestedScreen({ tab, ...target }: NestedScreenTarget) {
  // the tab and its screen belong together in the type; apart they are any of all
  if (navigationRef.isReady()) openInTabs(tab, target as ScreenTarget<TabStacks[typeof tab]>)
}

type Return = { returnTo?: 'Plan' }

/** Opens in the tab to which the way back shall lead: home's, if none is named. */
export const navigateToEventDetail = (event: EventWithSchedules, { returnTo }: { returnTo?: 'Plan' | 'Tipboard' } = {}) =>
  navigateToNestedScreen({ tab: returnTo ?? 'Home', screen: 'EventDetailScreen', params: { event } })

export const navigateToEventsList = () => navigateToNestedScreen({ tab: 'Home', screen: 'EventListScreen' })

export const navigateToPlanMode = () => navigateToNestedScreen({ tab: 'Plan', screen: 'PlanScreen' })

let focusRequests = 0

/** A new number makes the map look at the same point again. */
export function createMapFocusRequestId() {
  focusRequests += 1
  return focusRequests
}

const backToPlan: MapScreenParams['backButton'] = { accessibilityLabel: 'Back to plan', target: { tab: 'Plan', screen: 'PlanScreen' } }

type PoiOptions = Return & Pick<MapScreenParams, 'backButton' | 'startWalkingDirections'>

/** The point on the map. With an empty id the map opens as it is. */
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
