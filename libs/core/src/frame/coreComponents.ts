import type { ComponentTable } from '@core/brand/components'
import { lateComponent } from '@core/brand/lateComponent'
import { HomeScreenLogo } from '@core/ui/HomeScreenLogo'
import { HomeScreenLogoGradient } from '@core/ui/HomeScreenLogoGradient'
import { MapMenuItem } from '@core/ui/MapMenuItem'
import { OnboardingSvgHeader } from '@core/ui/OnboardingSvgHeader'
import { OverflowMenuItem } from '@core/ui/OverflowMenuItem'
import PrimaryButton from '@core/ui/PrimaryButton'
import { PromoBannerScreenHeader } from '@core/ui/PromoBannerScreenHeader'
import { SvgHeader } from '@core/ui/SvgHeader'
import { SvgProfileHeader } from '@core/ui/SvgProfileHeader'
import { AllVenuesRow } from '@core/venues/AllVenuesRow'
import { VenueRow } from '@core/venues/VenueRow'

/**
 * What the core draws in each slot that a brand may fill. Small pieces come along; screens and what is heavy are loaded
 * when they are first drawn. An empty slot draws nothing.
 */
export const ZuCoreComponents = {
  HomeScreenLogo,
  HomeScreenLogoGradient,
  MapMenuItem,
  OverflowMenuItem,
  SvgHeader,
  SvgProfileHeader,
  OnboardingSvgHeader,
  PromoBannerScreenHeader,
  ProfileScreenLoggedIn: undefined,
  ProfileScreenLoggedOut: undefined,
  EditProfileScreen: undefined,
  PrimaryButton,
  Tiles: undefined,
  TilesBackground: undefined,
  TabBar: undefined,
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
  ProfileFab: undefined,
  NotificationFab: undefined,
  VenueSwitcher: lateComponent(() => import('@core/venues/VenueSwitcher').then((module) => module.VenueSwitcher)),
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
