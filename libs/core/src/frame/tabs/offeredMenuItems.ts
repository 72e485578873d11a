import type { MapMenuScreen, TabMenuItem } from '@core/brand/tabBarConfig'
import type { RootState } from '@core/frame/start/createAppStore'
import { selectShowEventsInOverflow, selectShowPlanMode, selectTrailMapURLSelector } from '@core/state/content/dynamicConfig'
import { selectSelectedVenue } from '@core/state/content/venueSelection'
import { type AppFeature, hasFeature } from '@core/state/store/features'

/** Features that the venue has a say in. */
const ofVenue: Partial<Record<string, (state: RootState) => boolean>> = {
  EVENTS: selectShowEventsInOverflow,
  PLAN: selectShowPlanMode,
  TIPBOARD: (state) => Boolean(selectSelectedVenue(state)?.tipboard),
}

/** What a bar or its menu has a button for. */
export function isOffered({ screen, feature }: Pick<TabMenuItem, 'screen' | 'feature'>, state: RootState): boolean {
  // above all venues there is no map to see, though links may lead to its screen
  if (screen === 'Map' && !selectSelectedVenue(state)) return false
  if (!feature) return true
  return hasFeature(feature as AppFeature, state.app.features) && (ofVenue[feature]?.(state) ?? true)
}

/** Kinds of map that not every venue or app has. */
const ofMap: Partial<Record<string, (state: RootState) => boolean>> = {
  TrailsMap: (state) => selectTrailMapURLSelector(state) !== '',
  TrailTracking: (state) => hasFeature('VEVEDEDU', state.app.features),
}

/** A kind of map that leads nowhere is none. */
export const isMapOffered = ({ name, link }: MapMenuScreen, state: RootState): boolean => link !== '' && (ofMap[name]?.(state) ?? true)
