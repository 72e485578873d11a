import type { BrandTextStyles } from './brand'
import { canvas, card, filled, type Ground, inBlack, inWhite, onboarding, page, paper, picture, row, styles } from './elementStyles'
import { lazyTable } from './lazyTable'
import { body1, body2, caption, h3, h4, h4Semibold, h5, number, subtitle1, subtitle2, tile } from './typeScale'

// Twins for dark cards (`…Dark`) share one function where a rule alone does not make them: only colours are handed in.

const conditionsData = (ink: string, error: string) => ({
  ...styles(card, inWhite, 'errorText mountainReportPlaceholder offlineMessageTitle offlineMessageDesc characterCount'),
  ...styles(card, inWhite, 'editButtonText mountainReportDesc mountainReportSuccessDesc'),
  currentTemperature: `text-4xl ${ink}`,
  lastUpdated: `${subtitle2} ${ink}`,
  editErrorText: `${body2} ${error}`,
})

const largeTextWeatherCondition = (ink: string) => ({
  mainText: `${number} ${ink}`,
  mainTextUnit: `${subtitle2} ${ink}`,
  subText: `${body2} ${ink}`,
})

const mountainStatus = (ground: Ground, updated: string) => ({
  ...styles(card, ground, 'openStatus totalStatus statusLabel errorText'),
  lastUpdated: `${subtitle2} ${updated}`,
})

/**
 * How each text of the app looks where the brand does not say: by the component that shows it, then by element. What
 * stands beside `styles` breaks its rules for a reason, or is known to brands as it stands.
 */
export const defaultStyles: BrandTextStyles = lazyTable({
  // what all screens share
  BackButton: () => ({ text: 'ml-[5px] text-lg font-bold' }),
  CustomHeader: () => ({ titleLight: 'text-canvas leading-6 text-2xl textAlignVertical-middle font-bold' }),
  ScreenHeader: () => ({
    infoTitle: 'text-black leading-6 text-2xl textAlignVertical-middle font-bold',
    hoursTitle: 'text-black leading-6 text-xl textAlignVertical-middle font-semibold',
    planTitle: 'text-primary leading-6 text-xl textAlignVertical-middle font-bold',
    messageTitle: `${h4} text-textPrimary`,
    storeTitle: `${h4} text-textPrimary`,
    eventsTitle: `${h4} text-textPrimary`,
    // these two bars are filled
    scanTitle: `${h4} text-white`,
    fastTrackTitle: `${h4} text-white`,
  }),
  PrimaryButton: () => ({
    primaryButtonActive: 'text-base text-white font-bold',
    primaryButtonInactive: 'text-base text-[#BABABA] font-bold',
  }),
  DialogToast: () => ({
    title: 'text-black text-xl font-bold',
    message: 'text-gray-700 text-lg mb-10 mt-4 leading-relaxed',
    confirm: 'font-bold text-xl text-white',
    cancel: 'font-bold text-xl text-[#449ccb]',
  }),
  OverflowMenu: () => ({
    screenNameActive: 'text-xl text-black font-bold text-left pl-2',
    screenNameInactive: 'text-xl text-white font-bold text-left pl-2',
  }),
  MapMenuScreen: () => styles(row, inWhite, 'screenNameActive screenNameInactive', 'text-center'),
  MapScreen: () => styles(page, canvas, 'mapTypeText'),
  PdfView: () => styles(page, canvas, 'pdfErrormessage', 'text-center'),
  Scan: () => ({
    ...styles(page, inWhite, 'permissionMessage permissionButton hint unavailableTitle resultLabel scanAgainButton', 'text-center'),
    ...styles(page, picture, 'unavailableMessage', 'text-center'),
    searching: 'text-white/70 text-sm font-normal text-center leading-5 mt-1',
    blockedLabel: `${caption} text-red-400 text-center`,
  }),
  Test: () => styles(page, canvas, 'test testTwo'),

  // home and venues
  HomeHeader: () => ({
    homeCardHeader: `${h4Semibold} text-black`,
    homeCardHeaderInactive: `${h4Semibold} text-black`,
    homeCardHeaderDark: `${h4Semibold} text-white`,
    homeCardHeaderInactiveDark: `${h4Semibold} text-white`,
    mountainReportCardHeader: `${h4Semibold} text-white`,
    weatherCardHeader: `${h4Semibold} text-white`,
    lastUpdated: `${subtitle2} text-white`,
  }),
  HeroCarouselItem: () => ({ ctaText: 'font-zu-bold text-[14px] leading-[20px] text-white' }),
  HomeScreenMessage: () => styles(card, inWhite, 'title body'),
  VenueSelectorCard: () => ({
    ...styles(card, filled, 'title distanceToVenue description'),
    subtitle: 'font-sora-semibold text-[12px] leading-[16px] tracking-[0.25px]',
  }),
  VenueSwitcher: () => ({
    ...styles(row, filled, 'title item itemTag itemSubtitle'),
    label: 'text-white text-[18px] font-zu-bold',
  }),
  MessagesEmptyTitle: () => ({ title: 'text-textPrimary font-medium text-center m-10' }),
  Pelvane: () => ({
    ...styles(row, canvas, 'title titleBold bodyRead'),
    // still to be read
    body: `${body2} text-textPrimary`,
    // lies on the corner of the message's picture
    expiresTag: `${subtitle2} text-canvas text-center bg-highlight absolute -top-3 -left-5 w-[102px] py-[2px]`,
  }),
  PelvaneFullScreenMessage: () => ({
    ...styles(page, canvas, 'publishDateTime title body label expiresTag'),
    // over and under a coupon's code, on white and light grey in every brand
    ...styles(page, paper, 'sectionTitleText', 'p-4 pb-2'),
    ...styles(page, paper, 'redeemedTextFormat', 'pt-1 pb-4'),
    couponTextFormat: `${h4} text-g2`,
    termsAndConditionsText: `${caption} text-g2 p-4 pt-0`,
  }),

  // what is on
  Events: () => ({
    ...styles(row, canvas, 'eventsTitle startDate'),
    // says that there are none, which is no error
    errorText: `${body2} text-textPrimary`,
  }),
  EventsDark: () => ({ errorText: `${body2} text-white` }),
  Plan: () => ({
    ...styles(row, canvas, 'headerTitle headerSubtitle headerAction tabActive tabInactive cardTitle cardDescription'),
    ...styles(row, canvas, 'browseTabActive browseTabInactive categoryChipActive categoryChipInactive'),
    ...styles(row, canvas, 'emptyTitle cardScheduleDay cardScheduleMeridiem cardScheduleAnytime', 'text-center'),
    emptySubtitle: `${body1} text-textSecondary text-center`,
    cardCategory: `${subtitle2} text-textSecondary uppercase`,
    cardScheduleTime: 'text-base font-semibold text-textPrimary text-center leading-5',
  }),
  Webcams: () => ({
    ...styles(row, canvas, 'webcamsTitle'),
    // names the webcam, too
    errorText: `${subtitle1} text-textPrimary`,
  }),
  WebcamsDark: () => ({ errorText: `${subtitle1} text-white` }),

  // hours, weather, information
  VenueHours: () => styles(row, canvas, 'labelText errorText'),
  VenueHoursDark: () => styles(row, picture, 'labelText errorText'),
  VenueHoursScreen: () => ({
    ...styles(page, canvas, 'headerText dayText'),
    dateText: `${h4} text-textPrimary`,
    dateInPast: `${subtitle1} text-gray-600`,
    dateActive: `${subtitle1} text-canvas`,
    dateInactive: `${subtitle1} text-textPrimary`,
    getDirectionsText: `${body1} text-textPrimary ms-2`,
  }),
  ConditionsData: () => conditionsData('text-black', 'text-red-900'),
  ConditionsDataDark: () => conditionsData('text-white', 'text-white'),
  LargeTextWeatherCondition: () => largeTextWeatherCondition('text-black'),
  LargeTextWeatherConditionDark: () => largeTextWeatherCondition('text-white'),
  InfoTextWeatherCondition: () => styles(card, inBlack, 'titleText valueText labelText'),
  InfoTextWeatherConditionDark: () => styles(card, inWhite, 'titleText valueText labelText'),
  MountainStatus: () => mountainStatus(inBlack, 'text-gray-600'),
  MountainStatusDark: () => mountainStatus(inWhite, 'text-gray-400'),
  Patrol: () => ({
    ...styles(page, canvas, 'title patrolTitle enableLocationText loadingText coordinatesText latitudeText longitudeText cancelButton'),
    topBarTitle: `${h4} text-canvas`,
    enableLocationButton: `${h5} text-red-900`,
    callButton: `${h5} text-white`,
  }),
  InfoScreen: () => styles(page, canvas, 'separatorText infoText errorText'),
  AboutTheAppScreen: () => styles(page, canvas, 'appText versionText descriptionText', 'text-center'),
  VevEdeduCard: () => ({
    ...styles(card, paper, 'main secondary'),
    buttonText: `${h5} text-white`,
  }),
  CarFinder: () => styles(card, filled, 'topBarTitle topBarSubtext bottomBarTitle bottomBarSubtext bottomBarButton carFinderBadge'),

  // the guest
  Login: () => ({
    ...styles(card, canvas, 'title'),
    // a row with a chevron
    button: `${h5} text-textPrimary`,
  }),
  LoginFromProfile: () => styles(page, canvas, 'button'),
  Profile: () => ({
    ...styles(page, canvas, 'menuText title'),
    benefitText: `${subtitle1} text-textPrimary`,
    topText: `${h3} text-textPrimary text-center`,
    cardTitle: `${tile} text-canvas`,
  }),
  EditAccount: () => styles(page, canvas, 'fieldLabel fieldError fieldValue actionLabel errorMessage saveLabel'),
  Preferences: () => styles(row, canvas, 'title answerText preferencesHeaderTitle'),
  Avatar: () => styles(row, canvas, 'title answerText avatarHeaderTitle'),
  PreferencesModal: () => ({
    ...styles(page, canvas, 'topWelcomeText answerText selectedText saveButton cancelButton subText'),
    // the sheet's bar is filled
    topTitleText: `${h5} text-canvas`,
    questionText: `${subtitle1} text-textPrimary`,
    questionTextRed: `${subtitle1} text-error`,
  }),
  BirthdayModal: () => ({
    ...styles(page, canvas, 'headerTitle descriptionText fieldLabel disclaimerText primaryButtonText secondaryButtonText'),
    fieldText: `${body1} text-textPrimary`,
  }),
  // its disc is 15 across
  BirthdayIconWithBadge: () => ({ badgeText: 'font-zu-bold text-[10px] leading-[15px] text-white text-center' }),
  Onboarding: () => ({
    ...styles(onboarding, canvas, 'title description accountAccessBody finalOnboarding', 'text-center'),
    ...styles(onboarding, canvas, 'noInternetTitle noInternetDescription preferencesSkip', 'text-center'),
    ...styles(onboarding, canvas, 'accountAccessButton permissionTitle permissionDescription birthdayDisclaimer avatarGroupTitle'),
  }),
  FnB: () => styles(page, canvas, 'titleText descriptionText', 'text-center'),

  // wallet and store
  TicketsAndVouchersScreen: () => ({
    ...styles(page, canvas, 'ticketsAndVouchersHeaderTitle addTicketsText expiredLabel'),
    selectedTabText: 'text-link text-base font-normal',
    unselectedTabText: 'text-textPrimary text-base font-normal',
  }),
  TicketCard: () => ({
    ...styles(row, filled, 'ticketID ticketValidity'),
    ticketDesc: `${h5} text-canvas uppercase`,
    // its pill is black in every venue
    stackCount: `${subtitle2} text-white`,
  }),
  WalletGroupSection: () => styles(row, paper, 'label count'),
  // the menu's panel is dark in every venue
  WalletMenuSectionLabel: () => styles(row, inWhite, 'sectionLabel'),
  WalletMenuRow: () => styles(row, inWhite, 'rowLabel rowDetail'),
  WalletParkFilterSheet: () => styles(row, canvas, 'sectionLabel emptyText doneButton'),
  WalletParkFilterChip: () => styles(row, paper, 'chipActive chipInactive'),
  EntitlementCardFront: () => ({
    ...styles(card, paper, 'orderId name boxLabel boxValue date mirvLabel', 'text-center'),
    ...styles(card, paper, 'description activateButton'),
    passPill: `${subtitle2} text-g0`,
    title: 'text-g0 text-xl font-zu-bold leading-6 text-center',
    codeNumber: 'text-g0 text-xl font-zu-bold tracking-widest text-center',
  }),
  EntitlementCardSeatLabel: () => styles(card, paper, 'caption partLabel partValue', 'text-center'),
  EntitlementCardBack: () => styles(card, paper, 'title fieldLabel fieldValue sectionHeading sectionBody'),
  MirvSessionCard: () => styles(row, filled, 'sessionTitle sessionSubtitle'),
  MirvSessionCardFront: () => styles(card, paper, 'title primaryButton detailLabel detailValue', 'text-center'),
  MirvOneshotCard: () => styles(row, filled, 'title subtitle countLabel'),
  MirvOneshotCardFront: () => ({
    ...styles(card, paper, 'title primaryButton detailLabel detailValue', 'text-center'),
    // stands in a pill
    stateText: `${subtitle2} text-g0`,
  }),
  AddTicketsAndVouchersModal: () => ({
    ...styles(page, canvas, 'descriptionText subText sectionTitle sectionSubText primaryButtonText outlinedButtonText orText cancelLink'),
    // the sheet's bar is filled
    headerTitle: `${h5} text-canvas`,
    textInputTopLabel: `${caption} text-textSecondary`,
  }),
  CameraModal: () => styles(page, picture, 'unavailableMessage retryButton cancelButton retakeButton uploadButton', 'text-center'),
  CameraPhotoCapture: () => styles(page, picture, 'permissionMessage permissionButton cancelButton', 'text-center'),
  LibraryPhotoPicker: () => styles(page, picture, 'label', 'text-center'),
  StoreCard: () => styles(row, canvas, 'title body'),
  StoreCardTicket: () => styles(row, canvas, 'title body'),
  StoreScreen: () => styles(page, canvas, 'categoryTitle emptyStateMessage'),

  // virtual queue
  FastTrackCard: () => ({
    ...styles(card, filled, 'main buttonText entitlementName entitlementCta rowSubtext rowChevron chevron'),
    // a dark event may fill the card darkly, too
    secondary: `${body2} text-white`,
  }),
  FastTrackActivation: () => ({
    ...styles(page, paper, 'title description error optionLabel checkmark buttonText cancelText'),
    optionDescription: `${body2} text-g2`,
  }),
  FastTrackAttractions: () => styles(row, canvas, 'attractionName waitTime chevron empty'),
  FastTrackReservation: () => ({
    ...styles(page, paper, 'barcodeInstructions error buttonText extraButtonText unavailable'),
    ...styles(page, paper, 'addOnTitle price guestLabel guestValue stepperSymbol checkmark'),
    // heads the page
    attractionName: `${h3} text-g0`,
    waitTime: `${body2} text-g2`,
  }),
  FastTrackUseReservation: () => ({
    ...styles(page, paper, 'guestCount countdownLabel barcodeInstructions expired', 'text-center'),
    attractionName: `${h3} text-g0 text-center`,
    countdown: 'text-primary text-[48px] font-bold leading-[56px] tabular-nums',
    cancelButton: 'text-error text-[16px] font-semibold leading-[22px]',
  }),
})
