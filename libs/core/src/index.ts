// The library's public door: what a customer's app may use of it. Screens and their pieces come through `coreComponents`, which
// loads them late; the browser would fetch anything else named here before the first screen.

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
export { AppShell } from './frame/AppShell'
export {
  AllVenuesRow,
  DialogToast,
  HomeScreenLogoGradient,
  LoginButton,
  NotificationFab,
  OverflowMenuItem,
  ProfileFab,
  PromoBannerScreenHeader,
  Toast,
  VenueRow,
  VenueSwitcher,
} from './frame/coreComponents'
export { defaultBrand } from './frame/defaultBrand'
export { ExperienceApp } from './frame/ExperienceApp'
export { notificationFabColours, notificationFabVariants } from './home/notificationFabLook'
export { profileFabColours, profileFabVariants } from './home/profileFabLook'
export { default as conditionsSlice } from './info/conditions'
export { default as infoSlice } from './info/info'
export { default as venueHoursSlice } from './info/venueHours'
export { default as poiSlice } from './points/poi'
export { avatarSelectColours, avatarSelectVariants } from './profile/avatarSelectLook'
export { DEFAULT_AVATAR_BASE_URL, useAvatarBaseUrl } from './profile/useAvatarBaseUrl'
export type { AppConfig } from './state/app'
export { selectLoginEnabled } from './state/app'
export { default as dynamicConfig } from './state/dynamicConfig'
export { checkAndRequestPermissions, checkPerm } from './state/permissions'
export { useAppDispatcher, useAppSelector } from './state/store'
export { TicketingSystem } from './state/ticketingSystem'
export { useBlob } from './state/useBlob'
export { useInternetAvailability } from './state/useInternetAvailability'
export { useOIDCAuth } from './state/useOIDCAuth'
export { selectUserAvatar, selectUserName } from './state/user'
export { selectBirthdayTag } from './state/userPreferences'
export type { VenueDescriptor } from './state/venueSelection'
export { selectActiveVenueId, selectVenueId } from './state/venueSelection'
export { APPLINK_BASE_URL } from './ui/applinkUrl'
export { Icons } from './ui/Icons'
export { overflowMenuItemColours, overflowMenuItemVariants } from './ui/overflowMenuItemLook'
export { ProfileHeroDefault } from './ui/ProfileHeroDefault'
export type { TabBarEntry, TabMenuItem } from './ui/tabBarConfig'
export { coreTabs } from './ui/tabBarConfig'
export { useProfileLoginButtonBottomOffset } from './ui/tabBarVisibility'
export { useHandleDeepLink } from './ui/useHandleDeepLink'
export { WEBVIEW_HEADER_LOGO_HEIGHT, WEBVIEW_HEADER_LOGO_WIDTH } from './ui/webviewHeaderLogo'
export { ZuText } from './ui/ZuText'
export { allVenuesRowColours, allVenuesRowVariants } from './venues/allVenuesRowLook'
export { venueRowColours, venueRowVariants } from './venues/venueRowLook'
export { venueSwitcherColours, venueSwitcherVariants } from './venues/venueSwitcherLook'
