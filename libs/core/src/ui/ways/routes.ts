import type { WebViewHeaderMode, WebViewPresentationMode } from '@core/ui/pages/webPage'

/** A screen inside of the one that is opened, with what it is given. */
export type Nested = { screen: string; params?: object } | undefined

/** A page of the platform's own web apps. */
export type ORQWebappScreenParams = {
  url?: string
  /** the page closes its screen by going there */
  escapeUrl?: string
  userAgent?: string
  title?: string
  headerMode?: WebViewHeaderMode
  presentationMode?: WebViewPresentationMode
  useFallbackImage?: boolean
}

/** Any page that is shown inside the app. */
export type WebPageParams = Omit<ORQWebappScreenParams, 'escapeUrl' | 'userAgent'> & { url: string }

/** Every screen by its name, with what it is given. Screens open each other by these names, links and messages too. */
export type Routes = {
  BrandStack: Nested
  Onboarding: undefined
  MainTabs: Nested
  PromoBannerCtaScreen: WebPageParams

  BrandVenueSelector: undefined
  ProfileStack: Nested

  Home: Nested
  Map: Nested
  Messaging: Nested
  Profile: Nested
  Info: Nested
  Store: Nested
  Plan: Nested
  Tipboard: Nested
  Overflow: Nested

  HomeScreen: undefined
  VenueHoursScreen: undefined
  WeatherDetailsScreen: ORQWebappScreenParams | undefined
  MountainStatusDetailsScreen: ORQWebappScreenParams | undefined
  WebcamsScreen: undefined
  EventListScreen: undefined
  EventDetailScreen: { event: { id: string } }
  PatrolScreen: undefined
  ScanScreen: undefined
  MessagingScreen: Nested
  FastTrackActivationScreen: undefined
  FastTrackUseReservationScreen: { reservationId: string }

  MessagingInbox: undefined
  /** the message itself, or its id where a link or a push leads there */
  FullScreenMessage: { message?: { id: string }; messageId?: string } | undefined

  MapScreen: { category?: string; mapLabelText?: string; poiId?: string; focusRequestId?: number } | undefined
  TrailsMapScreen: { mapLabelText?: string } | undefined
  VevEdeduMapScreen: undefined

  InfoScreen: undefined
  StoreScreen: undefined
  PlanScreen: undefined
  TipboardScreen: { categoryId?: string; poiId?: string } | undefined
  ExternalWebviewScreen: WebPageParams

  ProfileScreen: { isPreferencesModalOpen?: boolean } | undefined
  PreferencesScreen: { isModalOpen: boolean } | undefined
  TicketsAndVouchersScreen: { showAddTicketsModal: boolean } | undefined
  FoodAndBeverageScreen: undefined
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends Routes {}
  }
}
