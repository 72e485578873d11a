import { selectShowEventsInOverflow, selectShowPlanMode } from '@core/state/dynamicConfig'
import { type AppFeature, hasFeature } from '@core/state/features'
import { selectSelectedVenue } from '@core/state/venueSelection'
import type { TabMenuItem } from '@core/ui/tabBarConfig'
import type { RootState } from './createAppStore'

/** Features that the venue has a say in. */
const ofVenue: Partial<Record<string, (state: RootState) => boolean>> = {
  EVENTS: selectShowEventsInOverflow,
  PLAN: selectShowPlanMode,
  TIPBOARD: (state) => Boolean(selectSelectedVenue(state)?.tipboard),
}

export function isOffered({ feature }: TabMenuItem, state: RootState): boolean {
  if (!feature) return true
  return hasFeature(feature as AppFeature, state.app.features) && (ofVenue[feature]?.(state) ?? true)
}
