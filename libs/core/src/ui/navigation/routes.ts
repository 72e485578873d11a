import type { BrandRoutes } from '@core/frame/stacks/BrandStackNavigator'
import type { HomeRoutes } from '@core/frame/stacks/HomeStackNavigator'
import type { InfoRoutes } from '@core/frame/stacks/InfoStackNavigator'
import type { MapRoutes } from '@core/frame/stacks/MapStackNavigator'
import type { MessagingRoutes } from '@core/frame/stacks/MessagingStackNavigator'
import type { PlanRoutes } from '@core/frame/stacks/PlanStackNavigator'
import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import type { StoreRoutes } from '@core/frame/stacks/StoreStackNavigator'
import type { TipboardRoutes } from '@core/frame/stacks/TipboardStackNavigator'
import type { WebViewHeaderMode, WebViewPresentationMode } from '@core/ui/pages/webPage'
import type { NavigatorScreenParams } from '@react-navigation/native'

/** A page of the platform's own web apps. */
export type ORQWebappScreenParams = {
  url?: string
  /** the screen closes when the page navigates to this URL */
  escapeUrl?: string
  userAgent?: string
  title?: string
  headerMode?: WebViewHeaderMode
  presentationMode?: WebViewPresentationMode
  /** for brands whose own header has a fallback image */
  useFallbackImage?: boolean
}

/** Any web page shown inside the app. */
export type WebPageParams = Omit<ORQWebappScreenParams, 'escapeUrl' | 'userAgent'> & { url: string }

/** The screens of each tab with their parameters. The lists are next to the stacks. */
export type TabStacks = {
  Home: HomeRoutes
  Map: MapRoutes
  Messaging: MessagingRoutes
  Profile: ProfileRoutes
  Info: InfoRoutes
  Store: StoreRoutes
  Plan: PlanRoutes
  Tipboard: TipboardRoutes
}

export type TabRoutes = { [Tab in keyof TabStacks]: NavigatorScreenParams<TabStacks[Tab]> | undefined } & {
  /** placeholder for the button that opens the overflow menu */
  Overflow: undefined
}

/** One screen of a stack, with its parameters. */
export type ScreenTarget<Stack> = Stack extends unknown
  ? {
      [Screen in keyof Stack]: undefined extends Stack[Screen]
        ? { screen: Screen; params?: Stack[Screen] }
        : { screen: Screen; params: Stack[Screen] }
    }[keyof Stack]
  : never

/** One screen of a tab. */
export type NestedScreenTarget = { [Tab in keyof TabStacks]: { tab: Tab } & ScreenTarget<TabStacks[Tab]> }[keyof TabStacks]

export type RootRoutes = {
  BrandStack: NavigatorScreenParams<BrandRoutes> | undefined
  Onboarding: undefined
  MainTabs: NavigatorScreenParams<TabRoutes> | undefined
  /** any web page over the current screen, such as a shop or the target of a banner */
  PromoBannerCtaScreen: WebPageParams
}

/** All screens by route name. */
export type Routes = RootRoutes &
  TabRoutes &
  BrandRoutes &
  HomeRoutes &
  MapRoutes &
  MessagingRoutes &
  ProfileRoutes &
  InfoRoutes &
  StoreRoutes &
  PlanRoutes &
  TipboardRoutes

declare global {
  namespace ReactNavigation {
    interface RootParamList extends Routes {}
  }
}
