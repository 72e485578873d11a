// The library's public door: what a customer's app may use of it. Screens and their pieces come through `coreComponents`, which
// loads them late; the browser would fetch anything else named here before the first screen.

export {
  AddToPlanButton,
  AllVenuesRow,
  BenefitItem,
  DialogToast,
  EmptyPlan,
  FastTrackLogo,
  HomeScreenLogoGradient,
  InfoTextCondition,
  LargeTextCondition,
  LoginButton,
  LoginButtonFromProfile,
  MenuItem,
  MiniMap,
  MountainReportAdminView,
  NoAvatars,
  NotificationFab,
  OverflowMenuItem,
  PlanItemBrowser,
  PlanItemCard,
  PlanListItem,
  PlanScreen,
  PlayedOnFocus,
  Player,
  PlayerModal,
  ProfileFab,
  PromoBannerScreenHeader,
  StoreCartFab,
  Tile,
  Toast,
  VenueRow,
  VenueSwitcher,
  WebcamItem,
  WebcamListCmp,
  ZuCoreComponents,
} from '@core/brand/coreComponents'
export { defaultBrand } from '@core/brand/defaultBrand'
export { filled, Icons } from '@core/brand/Icons'
export type { TabBarEntry, TabMenuItem } from '@core/brand/tabBarConfig'
export { coreTabs } from '@core/brand/tabBarConfig'
export { AppShell } from '@core/frame/start/AppShell'
export { ExperienceApp } from '@core/frame/start/ExperienceApp'
export { getVenuePresenceForLocation } from '@core/location/getVenuePresenceForLocation'
export { profileFabColours, profileFabVariants } from '@core/profile/profileFabLook'
export { fastTrackLogoColours } from '@core/queue/fastTrackLook'
export { default as dynamicConfig } from '@core/state/content/dynamicConfig'
export { useBlob } from '@core/state/content/useBlob'
export type { VenueDescriptor } from '@core/state/content/venueSelection'
export { selectActiveVenueId, selectVenueId } from '@core/state/content/venueSelection'
export { selectBirthdayTag } from '@core/state/guest/userPreferences'
export { checkAndRequestPermissions, checkPerm } from '@core/state/session/permissions'
export { useInternetAvailability } from '@core/state/session/useInternetAvailability'
export { useOIDCAuth } from '@core/state/session/useOIDCAuth'
export { selectUserAvatar, selectUserName } from '@core/state/session/user'
export type { AppConfig } from '@core/state/store/app'
export { selectLoginEnabled } from '@core/state/store/app'
export { useAppDispatcher, useAppSelector } from '@core/state/store/store'
export { TicketingSystem } from '@core/state/store/ticketingSystem'
export {
  countedFabColours as notificationFabColours,
  countedFabColours as storeCartFabColours,
  countedFabVariants as notificationFabVariants,
  countedFabVariants as storeCartFabVariants,
} from '@core/ui/countedFabLook'
export { WEBVIEW_HEADER_LOGO_HEIGHT, WEBVIEW_HEADER_LOGO_WIDTH } from '@core/ui/pages/webviewHeaderLogo'
export { overflowMenuItemColours, overflowMenuItemVariants } from '@core/ui/tabs/overflowMenuItemLook'
export { useProfileLoginButtonBottomOffset } from '@core/ui/tabs/tabBarVisibility'
export { APPLINK_BASE_URL } from '@core/ui/ways/applinkUrl'
export { useHandleDeepLink } from '@core/ui/ways/useHandleDeepLink'
export { useAppConfig } from './brand/appConfig'
export type { Brand, BrandRegistry } from './brand/brand'
export { createBrandRegistry, useZuBrand } from './brand/brand'
export type { BrandInput } from './brand/buildBrand'
export { buildBrand, createResolveText } from './brand/buildBrand'
export type { ColourKey, ComponentColourTable } from './brand/colours'
export { processComponentColours, ZuGreyScalePalette } from './brand/colours'
export { getBrandComponents, useZuComponents, withZuComponentOverrides } from './brand/components'
export type { HomeScreenCard } from './brand/defaultHomeCards'
export { DefaultLocales } from './brand/defaultLocales'
export { lateComponent, lateComponents } from './brand/lateComponent'
export { lazyTable } from './brand/lazyTable'
export type { BaseColourPalette } from './brand/palettes'
export { useZuActivePalette, ZuThemedBaseColourPalette } from './brand/palettes'
export { useLook } from './brand/useLook'
export {
  useZuActiveComponentColours,
  useZuBaseBrand,
  useZuBaseBrandComponentColours,
  useZuBaseBrandPalette,
  useZuVenueBrand,
  useZuVenueBrandComponentColours,
  useZuVenueBrandPalette,
} from './brand/venueBrand'
export { default as conditionsSlice } from './info/conditions'
export { default as infoSlice } from './info/info'
export { default as venueHoursSlice } from './info/venueHours'
export { getLocalizedText } from './info/webcams/getLocalizedText'
export { clearVenueMapCache, getVenueMapUri } from './info/webcams/laterWebcams'
export { emptyPlanColours, planItemBrowserColours, planItemCardColours as planListItemColours, planScreenColours } from './plan/planLooks'
export { default as poiSlice } from './points/poi'
export { avatarSelectColours, avatarSelectVariants } from './profile/avatar/avatarSelectLook'
export { DEFAULT_AVATAR_BASE_URL, useAvatarBaseUrl } from './profile/avatar/useAvatarBaseUrl'
export { ProfileHeroDefault } from './ui/ProfileHeroDefault'
export { ZuText } from './ui/ZuText'
export { allVenuesRowColours, allVenuesRowVariants } from './venues/allVenuesRowLook'
export { venueRowColours, venueRowVariants } from './venues/venueRowLook'
export { venueSwitcherColours, venueSwitcherVariants } from './venues/venueSwitcherLook'
export { ensureHash, isHex, loadThemeByName, loadThemeFromUrl, validateColor } from './venues/webcamTheme'
export { accountAccessColours, accountAccessVariants } from './welcome/accountAccessLook'
export { permissionsColours, permissionsVariants } from './welcome/permissionsLook'
export { useOnboardingScreenConfig } from './welcome/useOnboardingScreenConfig'
