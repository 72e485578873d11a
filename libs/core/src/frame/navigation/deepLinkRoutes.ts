import type { BrandRoutes } from '@core/frame/stacks/BrandStackNavigator'
import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import type { RootState } from '@core/frame/start/createAppStore'
import { createMapFocusRequestId } from '@core/points/navigation'
import { selectShowPlanMode } from '@core/state/content/dynamicConfig'
import { selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectedUserPreferenceDetails } from '@core/state/guest/userPreferences'
import { type AppFeature, hasFeature } from '@core/state/store/features'
import type { ParsedDeepLink } from '@core/ui/navigation/deepLinks'
import type { NestedScreenTarget, ORQWebappScreenParams } from '@core/ui/navigation/routes'
import type { VenueTarget } from '@core/venues/enterVenue'
import { selectMountainStatusDetailsConfig, selectWeatherDetailsConfig } from '@core/venues/venueDetails'

type LinkOf<Type extends ParsedDeepLink['type']> = ParsedDeepLink & { type: Type }

/** Makes `params` a function. It runs after a change of venue, so it reads the new venue's state. `mapLabelText`: see `HandleDeepLink`. */
type FromLink<Link, Target> = Target extends unknown
  ? {
      [Key in keyof Target]: Key extends 'params' ? (link: Link, state: RootState, mapLabelText?: string) => Target[Key] : Target[Key]
    }
  : never

export type DeepLinkRoute<Link = ParsedDeepLink> = FromLink<Link, NestedScreenTarget> & {
  /** whether the app and the link's venue offer the screen; in `state`, that venue is selected */
  isAvailable?: (state: RootState) => boolean
} & (
    | { atBrandLevel?: undefined }
    /** also available at the brand level: as the same screen, or inside the named stack */
    | { atBrandLevel: true; screen: keyof BrandRoutes }
    | { atBrandLevel: 'ProfileStack'; screen: keyof ProfileRoutes }
  )

const feature = (flag: AppFeature) => (state: RootState) => hasFeature(flag, state.app.features)

const webApp = (url?: string, escapeUrl?: string): ORQWebappScreenParams => ({
  url,
  escapeUrl,
  headerMode: 'noneSafeArea',
  presentationMode: 'slideOverRightToLeftFull',
})

const home = { tab: 'Home', atBrandLevel: true } as const
const profile = { tab: 'Profile', atBrandLevel: 'ProfileStack' } as const
const store = { tab: 'Store', screen: 'StoreScreen' } as const

type UnroutedLink = 'Claim' | 'WebView' | 'Plotra' | 'Unsupported'

/** The screen for each type of link. `followLink` itself handles the types without a row, and links to a single event. */
export const deepLinkRoutes: { [Type in Exclude<ParsedDeepLink['type'], UnroutedLink>]: DeepLinkRoute<LinkOf<Type>> } & {
  [Type in UnroutedLink]?: undefined
} = {
  Venue: { tab: 'Home', screen: 'HomeScreen' },
  SkiPatrol: { tab: 'Home', screen: 'PatrolScreen' },
  Scan: { tab: 'Home', screen: 'ScanScreen' },

  MountainStatus: {
    ...home,
    screen: 'MountainStatusDetailsScreen',
    isAvailable: feature('WEATHER'),
    params: (_, state) => {
      const { statusUrl, escapeUrl } = selectMountainStatusDetailsConfig(state) ?? {}
      return webApp(statusUrl, escapeUrl)
    },
  },
  Weather: {
    ...home,
    screen: 'WeatherDetailsScreen',
    params: (_, state) => {
      const { weatherUrl, escapeUrl } = selectWeatherDetailsConfig(state) ?? {}
      return webApp(weatherUrl, escapeUrl)
    },
  },
  WebCams: { ...home, screen: 'WebcamsScreen', isAvailable: feature('WEBCAMS') },
  Event: { ...home, screen: 'EventListScreen', isAvailable: feature('EVENTS') },

  Preferences: {
    ...profile,
    screen: 'PreferencesScreen',
    params: (_, state) => ({ isModalOpen: selectedUserPreferenceDetails(state).length === 0 }),
  },
  Tickets: { ...profile, screen: 'TicketsAndVouchersScreen', params: () => ({ showAddTicketsModal: false }) },
  FnB: { ...profile, screen: 'FoodAndBeverageScreen' },

  Map: {
    tab: 'Map',
    screen: 'MapScreen',
    params: ({ category }, _, mapLabelText) => (category ? { category, mapLabelText } : undefined),
  },
  Poi: { tab: 'Map', screen: 'MapScreen', params: ({ poiId }) => ({ poiId, focusRequestId: createMapFocusRequestId() }) },
  TrailMap: { tab: 'Map', screen: 'TrailsMapScreen', params: (_link, _state, mapLabelText) => ({ mapLabelText }) },
  TrailTracking: { tab: 'Map', screen: 'VevEdeduMapScreen', isAvailable: feature('VEVEDEDU') },

  Info: { tab: 'Info', screen: 'InfoScreen' },
  Commerce: store,
  Store: store,
  Product: store,
  Plan: { tab: 'Plan', screen: 'PlanScreen', isAvailable: selectShowPlanMode },
  Tipboard: {
    tab: 'Tipboard',
    screen: 'TipboardScreen',
    isAvailable: (state) => feature('TIPBOARD')(state) && Boolean(selectSelectedVenue(state)?.tipboard),
    params: ({ categoryId, poiId }) => ({ categoryId, poiId }),
  },
}

/** Returns the link's screen in a venue's tabs and, if it also exists at the brand level, the same screen there as `brandLevelTarget`. */
export function resolveDeepLinkRoute(
  { tab, screen, params, atBrandLevel }: DeepLinkRoute,
  link: ParsedDeepLink,
  state: RootState,
  mapLabelText?: string,
) {
  const target = { screen, params: params?.(link, state, mapLabelText) }
  const inProfile = { screen: 'ProfileStack', params: { ...target, initial: false, pop: true } }
  const brandLevelTarget = atBrandLevel === 'ProfileStack' ? inProfile : atBrandLevel && target
  // the cast is safe: TypeScript checks that screen and params match in each row of the table
  return { tab, target, brandLevelTarget } as VenueTarget
}
