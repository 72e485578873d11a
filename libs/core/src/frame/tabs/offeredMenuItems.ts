import type { MapMenuScreen, TabMenuItem } from '@core/brand/tabBarConfig'
import type { RootState } from '@core/frame/start/createAppStore'
import { selectShowEventsInOverflow, selectShowPlanMode, selectTrailMapURLSelector } from '@core/state/content/dynamicConfig'
import { selectSelectedVenue } from '@core/state/content/venueSelection'
import { type AppFeature, hasFeature } from '@core/state/store/features'

/** Features that also depend on the venue. */
const venueChecks: Partial<Record<string, (state: RootState) => boolean>> = {
  EVENTS: selectShowEventsInOverflow,
  PLAN: selectShowPlanMode,
  TIPBOARD: (state) => Boolean(selectSelectedVenue(state)?.tipboard),
}

/** Whether the tab bar or its menu shows a button for this screen. */
export function isOffered({ screen, feature }: Pick<TabMenuItem, 'screen' | 'feature'>, state: RootState): boolean {
  // there is no map without a venue, although links can open its screen
  if (screen === 'Map' && !selectSelectedVenue(state)) return false
  if (!feature) return true
  return hasFeature(feature as AppFeature, state.app.features) && (venueChecks[feature]?.(state) ?? true)
}

/** Map types that not every venue or app has. */
const mapChecks: Partial<Record<string, (state: RootState) => boolean>> = {
  TrailsMap: (state) => selectTrailMapURLSelector(state) !== '',
  TrailTracking: (state) => hasFeature('VEVEDEDU', state.app.features),
}

/** Whether the menu shows this map type. An empty link means that it is not available. */
export const isMapOffered = ({ name, link }: MapMenuScreen, state: RootState): boolean => link !== '' && (mapChecks[name]?.(state) ?? true)
