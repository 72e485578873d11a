import type { WholeComponentTable } from './componentSlots'
import { lazyComponents } from './lazyComponent'

type MainChunk = typeof import('@core/frame/start/mainChunk')

let loadMainChunk = (): Promise<MainChunk> => Promise.reject(new Error('setCoreComponentsLoader has not been called'))

/** Registers how to load the components: their module is in `frame`, which this layer must not import. Does not load it yet. */
export function setCoreComponentsLoader(load: typeof loadMainChunk) {
  loadMainChunk = load
}

/**
 * Creates a lazy core component. The first one that renders loads `mainChunk.ts` for all. Some then load a further chunk: that file lists
 * which.
 */
export const lazyCore = lazyComponents(() => loadMainChunk())

/** The core's own component for each slot. */
export const ZuCoreComponents = {
  HomeScreenLogo: lazyCore('HomeScreenLogo'),
  HomeScreenLogoGradient: lazyCore('HomeScreenLogoGradient'),
  MapMenuItem: lazyCore('MapMenuItem'),
  OverflowMenuItem: lazyCore('OverflowMenuItem'),
  SvgHeader: lazyCore('SvgHeader'),
  SvgProfileHeader: lazyCore('SvgProfileHeader'),
  OnboardingSvgHeader: lazyCore('OnboardingSvgHeader'),
  PromoBannerScreenHeader: lazyCore('PromoBannerScreenHeader'),
  ProfileScreenLoggedIn: lazyCore('ProfileScreenLoggedIn'),
  ProfileScreenLoggedOut: lazyCore('ProfileScreenLoggedOut'),
  EditProfileScreen: lazyCore('EditProfileScreen'),
  PrimaryButton: lazyCore('PrimaryButton'),
  Tiles: lazyCore('Tiles'),
  TilesBackground: lazyCore('TilesBackground'),
  TabBar: lazyCore('TabBar'),
  EmptyPlan: lazyCore('EmptyPlan'),
  PlanItemBrowser: lazyCore('PlanItemBrowser'),
  PlanListItem: lazyCore('PlanListItem'),
  PlanScreen: lazyCore('PlanScreen'),
  FastTrackHomeCard: lazyCore('FastTrackHomeCard'),
  StoreCard: lazyCore('StoreCard'),
  StoreCategoryFilter: lazyCore('StoreCategoryFilter'),
  StoreScreen: lazyCore('StoreScreen'),
  StoreCartFab: lazyCore('StoreCartFab'),
  StoreCartHeaderButton: lazyCore('StoreCartHeaderButton'),
  ProfileFab: lazyCore('ProfileFab'),
  NotificationFab: lazyCore('NotificationFab'),
  VenueSwitcher: lazyCore('VenueSwitcher'),
  AllVenuesRow: lazyCore('AllVenuesRow'),
  VenueRow: lazyCore('VenueRow'),
  WalletMenu: lazyCore('WalletMenu'),
  WalletMenuRow: lazyCore('WalletMenuRow'),
  WalletMenuSectionLabel: lazyCore('WalletMenuSectionLabel'),
  WalletMenuSeparator: lazyCore('WalletMenuSeparator'),
  WalletParkFilterSheet: lazyCore('WalletParkFilterSheet'),
  WalletParkFilterChip: lazyCore('WalletParkFilterChip'),
  EntitlementLanePager: lazyCore('EntitlementLanePager'),
  EntitlementFlipCard: lazyCore('EntitlementFlipCard'),
  EntitlementFlipToggle: lazyCore('EntitlementFlipToggle'),
  EntitlementCardFront: lazyCore('EntitlementCardFront'),
  MirvEntitlementCardFront: lazyCore('MirvEntitlementCardFront'),
  MirvOneshotCard: lazyCore('MirvOneshotCard'),
  MirvOneshotCardFront: lazyCore('MirvOneshotCardFront'),
  MirvSessionCard: lazyCore('MirvSessionCard'),
  MirvSessionCardFront: lazyCore('MirvSessionCardFront'),
  FastTrackLogo: lazyCore('FastTrackLogo'),
  FastTrackBoltIcon: lazyCore('FastTrackBoltIcon'),
  EntitlementCardPhoto: lazyCore('EntitlementCardPhoto'),
  EntitlementCardBack: lazyCore('EntitlementCardBack'),
  CarFinderBadge: lazyCore('CarFinderBadge'),
  CarFinderBottomBar: lazyCore('CarFinderBottomBar'),
  BirthdayModal: lazyCore('BirthdayModal'),
  AvatarSelect: lazyCore('AvatarSelect'),
  ZuTextInput: lazyCore('ZuTextInput'),
  CameraModal: lazyCore('CameraModal'),
  CameraPhotoCapture: lazyCore('CameraPhotoCapture'),
  LibraryPhotoPicker: lazyCore('LibraryPhotoPicker'),
  Permissions: lazyCore('Permissions'),
  AccountAccess: lazyCore('AccountAccess'),
} satisfies WholeComponentTable

/** Components that a customer's app may import by name. */
export const {
  AllVenuesRow,
  EmptyPlan,
  FastTrackLogo,
  HomeScreenLogoGradient,
  NotificationFab,
  OverflowMenuItem,
  PlanItemBrowser,
  PlanListItem,
  PlanScreen,
  ProfileFab,
  PromoBannerScreenHeader,
  StoreCartFab,
  VenueRow,
  VenueSwitcher,
} = ZuCoreComponents
export const AddToPlanButton = lazyCore('AddToPlanButton')
export const BenefitItem = lazyCore('BenefitItem')
export const DialogToast = lazyCore('DialogToast')
export const InfoTextCondition = lazyCore('InfoTextCondition')
export const LargeTextCondition = lazyCore('LargeTextCondition')
export const LoginButton = lazyCore('LoginButton')
export const LoginButtonFromProfile = lazyCore('LoginButtonFromProfile')
export const MenuItem = lazyCore('MenuItem')
export const MiniMap = lazyCore('MiniMap')
export const MountainReportAdminView = lazyCore('MountainReportAdminView')
export const NoAvatars = lazyCore('NoAvatars')
export const PlanItemCard = lazyCore('PlanItemCard')
export const PlayedOnFocus = lazyCore('PlayedOnFocus')
export const Player = lazyCore('Player')
export const PlayerModal = lazyCore('PlayerModal')
export const Tile = lazyCore('Tile')
export const Toast = lazyCore('Toast')
export const WebcamItem = lazyCore('WebcamItem')
export const WebcamListCmp = lazyCore('WebcamListCmp')
