// Venue selection, home screen and all components that brands may replace, in one chunk. The lazy ones load further chunks.

import { lazyComponent, lazyComponents } from '@core/brand/lazyComponent'
import { lazyWeather } from '@core/info/weather/lazyWeather'
import { lazyWebcams } from '@core/info/webcams/lazyWebcams'

export { BrandStackNavigator } from '@core/frame/stacks/BrandStackNavigator'
export { lazyPages } from '@core/frame/stacks/lazyPages'
export { lazyStacks } from '@core/frame/stacks/lazyStacks'
export { PromoBannerCtaScreen } from '@core/frame/stacks/PromoBannerCtaScreen'
export { MainTabsScreen } from '@core/frame/tabs/MainTabsScreen'
export { TabBar } from '@core/frame/tabs/TabBar'
export { WebcamItem } from '@core/home/WebcamItem'
export { CarFinderBadge } from '@core/map/carFinder/CarFinderBadge'
export { CarFinderBottomBar } from '@core/map/carFinder/CarFinderBottomBar'
export { NotificationFab } from '@core/messages/NotificationFab'
export { ProfileFab } from '@core/profile/ProfileFab'
export { FastTrackBoltIcon } from '@core/queue/FastTrackBoltIcon'
export { FastTrackHomeCard } from '@core/queue/FastTrackHomeCard'
export { FastTrackLogo } from '@core/queue/FastTrackLogo'
export { StoreCard } from '@core/shop/StoreCard'
export { StoreCartFab } from '@core/shop/StoreCartFab'
export { StoreCartHeaderButton } from '@core/shop/StoreCartHeaderButton'
export { StoreCategoryFilter } from '@core/shop/StoreCategoryFilter'
export { StoreScreen } from '@core/shop/StoreScreen'
export { default as DialogToast } from '@core/ui/DialogToast'
export { HomeScreenLogo } from '@core/ui/HomeScreenLogo'
export { HomeScreenLogoGradient } from '@core/ui/HomeScreenLogoGradient'
export { LoginButton } from '@core/ui/LoginButton'
export { OnboardingSvgHeader } from '@core/ui/OnboardingSvgHeader'
export { default as PrimaryButton } from '@core/ui/PrimaryButton'
export { PromoBannerScreenHeader } from '@core/ui/pages/PromoBannerScreenHeader'
export { SvgHeader } from '@core/ui/SvgHeader'
export { SvgProfileHeader } from '@core/ui/SvgProfileHeader'
export { default as Toast } from '@core/ui/Toast'
export { MapMenuItem } from '@core/ui/tabs/MapMenuItem'
export { OverflowMenuItem } from '@core/ui/tabs/OverflowMenuItem'
export { AllVenuesRow } from '@core/venues/AllVenuesRow'
export { VenueRow } from '@core/venues/VenueRow'
export { VenueSwitcher } from '@core/venues/VenueSwitcher'

// lazy, because only some venues have an animation to play
export const PlayedOnFocus = lazyComponent(async () => (await import('@core/ui/PlayedOnFocus')).PlayedOnFocus)

export const MiniMap = lazyWebcams('MiniMap')
export const Player = lazyWebcams('Player')
export const PlayerModal = lazyWebcams('PlayerModal')
export const WebcamListCmp = lazyWebcams('WebcamListCmp')

export const InfoTextCondition = lazyWeather('InfoTextCondition')
export const LargeTextCondition = lazyWeather('LargeTextCondition')
export const MountainReportAdminView = lazyWeather('MountainReportAdminView')

const lazyProfile = lazyComponents(() => import('@core/frame/stacks/profileChunk'))
export const CameraModal = lazyProfile('CameraModal')
export const CameraPhotoCapture = lazyProfile('CameraPhotoCapture')
export const EntitlementCardBack = lazyProfile('EntitlementCardBack')
export const EntitlementCardFront = lazyProfile('EntitlementCardFront')
export const EntitlementCardPhoto = lazyProfile('EntitlementCardPhoto')
export const EntitlementFlipCard = lazyProfile('EntitlementFlipCard')
export const EntitlementFlipToggle = lazyProfile('EntitlementFlipToggle')
export const EntitlementLanePager = lazyProfile('EntitlementLanePager')
export const LibraryPhotoPicker = lazyProfile('LibraryPhotoPicker')
export const MirvEntitlementCardFront = lazyProfile('MirvEntitlementCardFront')
export const MirvOneshotCard = lazyProfile('MirvOneshotCard')
export const MirvOneshotCardFront = lazyProfile('MirvOneshotCardFront')
export const MirvSessionCard = lazyProfile('MirvSessionCard')
export const MirvSessionCardFront = lazyProfile('MirvSessionCardFront')
export const WalletMenu = lazyProfile('WalletMenu')
export const WalletMenuRow = lazyProfile('WalletMenuRow')
export const WalletMenuSectionLabel = lazyProfile('WalletMenuSectionLabel')
export const WalletMenuSeparator = lazyProfile('WalletMenuSeparator')
export const WalletParkFilterChip = lazyProfile('WalletParkFilterChip')
export const WalletParkFilterSheet = lazyProfile('WalletParkFilterSheet')
export { AddToPlanButton } from '@core/plan/AddToPlanButton'
export { EmptyPlan } from '@core/plan/EmptyPlan'
export { PlanItemBrowser } from '@core/plan/PlanItemBrowser'
export { PlanItemCard } from '@core/plan/PlanItemCard'
export { PlanListItem } from '@core/plan/PlanListItem'
export { PlanScreen } from '@core/plan/PlanScreen'
export { EditProfileScreen } from '@core/profile/account/EditProfileScreen'
export { AvatarSelect } from '@core/profile/avatar/AvatarSelect'
export { NoAvatars } from '@core/profile/avatar/NoAvatars'
export { BenefitItem } from '@core/profile/BenefitItem'
export { BirthdayModal } from '@core/profile/birthday/BirthdayModal'
export { LoginButtonFromProfile } from '@core/profile/LoginButtonFromProfile'
export { MenuItem } from '@core/profile/MenuItem'
export { ProfileScreenLoggedIn } from '@core/profile/ProfileScreenLoggedIn'
export { ProfileScreenLoggedOut } from '@core/profile/ProfileScreenLoggedOut'
export { PreferenceItemList } from '@core/profile/preferences/PreferenceItemList'
export { Tile } from '@core/profile/Tile'
export { Tiles } from '@core/profile/Tiles'
export { TilesBackground } from '@core/profile/TilesBackground'
export { ZuTextInput } from '@core/ui/ZuTextInput'
export { AccountAccess } from '@core/welcome/AccountAccess'
export { Permissions } from '@core/welcome/Permissions'
