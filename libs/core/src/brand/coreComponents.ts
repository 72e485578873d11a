import type { WholeComponentTable } from './componentSlots'
import { lateComponents } from './lateComponent'

type Parts = typeof import('@core/frame/start/laterComponents')

let loadParts = (): Promise<Parts> => Promise.reject(new Error('Nobody has said where the core has its components'))

/** `frame` stands above all components, so it says where they are. Nothing is loaded yet. */
export function findCoreComponents(load: typeof loadParts) {
  loadParts = load
}

/** A piece of the core that is loaded, with all others, when the first of them is drawn. */
export const later = lateComponents(() => loadParts())

/**
 * What the core draws in each slot that a brand may fill. All of it is loaded when it is first drawn, together with the screens.
 * An empty slot draws nothing.
 */
export const ZuCoreComponents = {
  HomeScreenLogo: later('HomeScreenLogo'),
  HomeScreenLogoGradient: later('HomeScreenLogoGradient'),
  MapMenuItem: later('MapMenuItem'),
  OverflowMenuItem: later('OverflowMenuItem'),
  SvgHeader: later('SvgHeader'),
  SvgProfileHeader: later('SvgProfileHeader'),
  OnboardingSvgHeader: later('OnboardingSvgHeader'),
  PromoBannerScreenHeader: later('PromoBannerScreenHeader'),
  ProfileScreenLoggedIn: later('ProfileScreenLoggedIn'),
  ProfileScreenLoggedOut: later('ProfileScreenLoggedOut'),
  EditProfileScreen: later('EditProfileScreen'),
  PrimaryButton: later('PrimaryButton'),
  Tiles: later('Tiles'),
  TilesBackground: later('TilesBackground'),
  TabBar: later('TabBar'),
  EmptyPlan: later('EmptyPlan'),
  PlanItemBrowser: later('PlanItemBrowser'),
  PlanListItem: later('PlanListItem'),
  PlanScreen: later('PlanScreen'),
  FastTrackHomeCard: later('FastTrackHomeCard'),
  StoreCard: later('StoreCard'),
  StoreCategoryFilter: later('StoreCategoryFilter'),
  StoreScreen: later('StoreScreen'),
  StoreCartFab: later('StoreCartFab'),
  StoreCartHeaderButton: later('StoreCartHeaderButton'),
  ProfileFab: later('ProfileFab'),
  NotificationFab: later('NotificationFab'),
  VenueSwitcher: later('VenueSwitcher'),
  AllVenuesRow: later('AllVenuesRow'),
  VenueRow: later('VenueRow'),
  WalletMenu: later('WalletMenu'),
  WalletMenuRow: later('WalletMenuRow'),
  WalletMenuSectionLabel: later('WalletMenuSectionLabel'),
  WalletMenuSeparator: later('WalletMenuSeparator'),
  WalletParkFilterSheet: later('WalletParkFilterSheet'),
  WalletParkFilterChip: later('WalletParkFilterChip'),
  EntitlementLanePager: later('EntitlementLanePager'),
  EntitlementFlipCard: later('EntitlementFlipCard'),
  EntitlementFlipToggle: later('EntitlementFlipToggle'),
  EntitlementCardFront: later('EntitlementCardFront'),
  MirvEntitlementCardFront: later('MirvEntitlementCardFront'),
  MirvOneshotCard: later('MirvOneshotCard'),
  MirvOneshotCardFront: later('MirvOneshotCardFront'),
  MirvSessionCard: later('MirvSessionCard'),
  MirvSessionCardFront: later('MirvSessionCardFront'),
  FastTrackLogo: later('FastTrackLogo'),
  FastTrackBoltIcon: later('FastTrackBoltIcon'),
  EntitlementCardPhoto: later('EntitlementCardPhoto'),
  EntitlementCardBack: later('EntitlementCardBack'),
  CarFinderBadge: later('CarFinderBadge'),
  CarFinderBottomBar: later('CarFinderBottomBar'),
  BirthdayModal: later('BirthdayModal'),
  AvatarSelect: later('AvatarSelect'),
  ZuTextInput: later('ZuTextInput'),
  CameraModal: later('CameraModal'),
  CameraPhotoCapture: later('CameraPhotoCapture'),
  LibraryPhotoPicker: later('LibraryPhotoPicker'),
  Permissions: later('Permissions'),
  AccountAccess: later('AccountAccess'),
} satisfies WholeComponentTable

/** Those that a customer's app may take by name. */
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
export const AddToPlanButton = later('AddToPlanButton')
export const BenefitItem = later('BenefitItem')
export const DialogToast = later('DialogToast')
export const InfoTextCondition = later('InfoTextCondition')
export const LargeTextCondition = later('LargeTextCondition')
export const LoginButton = later('LoginButton')
export const LoginButtonFromProfile = later('LoginButtonFromProfile')
export const MenuItem = later('MenuItem')
export const MiniMap = later('MiniMap')
export const MountainReportAdminView = later('MountainReportAdminView')
export const NoAvatars = later('NoAvatars')
export const PlanItemCard = later('PlanItemCard')
export const PlayedOnFocus = later('PlayedOnFocus')
export const Player = later('Player')
export const PlayerModal = later('PlayerModal')
export const Tile = later('Tile')
export const Toast = later('Toast')
export const WebcamItem = later('WebcamItem')
export const WebcamListCmp = later('WebcamListCmp')
