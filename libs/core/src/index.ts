// The public API for the customer's app and its brands. Browsers load all of it before the first screen. Therefore, components of later
// screens are exported from `coreComponents`, which loads them lazily, and everything that needs the store is exported by `screens.ts`.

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
export type { BrowserOptions } from '@core/frame/launch/browserOptions'
export { launchApp } from '@core/frame/launch/launchApp'
export { ExperienceApp } from '@core/frame/start/ExperienceApp'
export { profileFabColours, profileFabVariants } from '@core/profile/profileFabLook'
export { fastTrackLogoColours } from '@core/queue/fastTrackLook'
export type { VenueDescriptor } from '@core/state/content/venueSelection'
export type { AppConfig } from '@core/state/store/app'
export { TicketingSystem } from '@core/state/store/ticketingSystem'
export {
  countedFabColours as notificationFabColours,
  countedFabColours as storeCartFabColours,
  countedFabVariants as notificationFabVariants,
  countedFabVariants as storeCartFabVariants,
} from '@core/ui/countedFabLook'
export { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
export { WEBVIEW_HEADER_LOGO_HEIGHT, WEBVIEW_HEADER_LOGO_WIDTH } from '@core/ui/pages/webviewHeaderLogo'
export { overflowMenuItemColours, overflowMenuItemVariants } from '@core/ui/tabs/overflowMenuItemLook'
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
export { withFallbackFonts } from './brand/fontFaces'
export { lazyComponent, lazyComponents } from './brand/lazyComponent'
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
export { emptyPlanColours, planItemBrowserColours, planItemCardColours as planListItemColours, planScreenColours } from './plan/planLooks'
export { avatarSelectColours, avatarSelectVariants } from './profile/avatar/avatarSelectLook'
export { DEFAULT_AVATAR_BASE_URL } from './profile/avatar/defaultAvatarBaseUrl'
export { ProfileHeroDefault } from './ui/ProfileHeroDefault'
export { ZuText } from './ui/ZuText'
export { allVenuesRowColours, allVenuesRowVariants } from './venues/allVenuesRowLook'
export { venueRowColours, venueRowVariants } from './venues/venueRowLook'
export { venueSwitcherColours, venueSwitcherVariants } from './venues/venueSwitcherLook'
export { accountAccessColours, accountAccessVariants } from './welcome/accountAccessLook'
export { permissionsColours, permissionsVariants } from './welcome/permissionsLook'
