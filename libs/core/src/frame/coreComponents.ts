import type { ComponentTable } from '@core/brand/components'
import { lateComponent } from '@core/brand/lateComponent'
import type { ComponentType, ReactNode } from 'react'

type Small = typeof import('./smallComponents')

type PropsOf<Component> = Component extends (props: infer Props) => ReactNode ? Props & object : never

const small = <Name extends keyof Small>(name: Name) =>
  lateComponent(async () => (await import('./smallComponents'))[name] as ComponentType<PropsOf<Small[Name]>>)

const AllVenuesRow = small('AllVenuesRow')
const VenueRow = small('VenueRow')

/**
 * What the core draws in each slot that a brand may fill. All of it is loaded when it is first drawn, small pieces together.
 * An empty slot draws nothing.
 */
export const ZuCoreComponents = {
  HomeScreenLogo: small('HomeScreenLogo'),
  HomeScreenLogoGradient: small('HomeScreenLogoGradient'),
  MapMenuItem: small('MapMenuItem'),
  OverflowMenuItem: small('OverflowMenuItem'),
  SvgHeader: small('SvgHeader'),
  SvgProfileHeader: small('SvgProfileHeader'),
  OnboardingSvgHeader: small('OnboardingSvgHeader'),
  PromoBannerScreenHeader: small('PromoBannerScreenHeader'),
  ProfileScreenLoggedIn: undefined,
  ProfileScreenLoggedOut: undefined,
  EditProfileScreen: undefined,
  PrimaryButton: small('PrimaryButton'),
  Tiles: undefined,
  TilesBackground: undefined,
  TabBar: lateComponent(async () => (await import('./TabBar')).TabBar),
  EmptyPlan: undefined,
  PlanItemBrowser: undefined,
  PlanListItem: undefined,
  PlanScreen: undefined,
  FastTrackHomeCard: undefined,
  StoreCard: undefined,
  StoreCategoryFilter: undefined,
  StoreScreen: undefined,
  StoreCartFab: undefined,
  StoreCartHeaderButton: undefined,
  ProfileFab: lateComponent(async () => (await import('@core/home/ProfileFab')).ProfileFab),
  NotificationFab: lateComponent(async () => (await import('@core/home/NotificationFab')).NotificationFab),
  VenueSwitcher: lateComponent(async () => {
    // its menu opens with all rows in place
    const [{ VenueSwitcher }] = await Promise.all([import('@core/venues/VenueSwitcher'), AllVenuesRow.load(), VenueRow.load()])
    return VenueSwitcher
  }),
  AllVenuesRow,
  VenueRow,
  WalletMenu: undefined,
  WalletMenuRow: undefined,
  WalletMenuSectionLabel: undefined,
  WalletMenuSeparator: undefined,
  WalletParkFilterSheet: undefined,
  WalletParkFilterChip: undefined,
  EntitlementLanePager: undefined,
  EntitlementFlipCard: undefined,
  EntitlementFlipToggle: undefined,
  EntitlementCardFront: undefined,
  MirvEntitlementCardFront: undefined,
  MirvOneshotCard: undefined,
  MirvOneshotCardFront: undefined,
  MirvSessionCard: undefined,
  MirvSessionCardFront: undefined,
  FastTrackLogo: undefined,
  FastTrackBoltIcon: undefined,
  EntitlementCardPhoto: undefined,
  EntitlementCardBack: undefined,
  CarFinderBadge: undefined,
  CarFinderBottomBar: undefined,
  BirthdayModal: undefined,
  AvatarSelect: undefined,
  ZuTextInput: undefined,
  CameraModal: undefined,
  CameraPhotoCapture: undefined,
  LibraryPhotoPicker: undefined,
  Permissions: undefined,
  AccountAccess: undefined,
} satisfies ComponentTable
