import { zanoTypography } from '../libs/venues/kit/typography'

const { h2, h3, h4, h5, subtitle1, body1, body2, button, tile, caption, overline } = zanoTypography

const scheduleCaption = 'font-sora-medium text-[10px] text-textSecondary text-center leading-3'

export const zanoBrandTextStyles = {
  VenueSelectorCard: {
    title: `text-canvas ${h4}`,
    subtitle: `text-link ${subtitle1}`,
    distanceToVenue: `text-white ${overline}`,
    description: `text-canvas ${body1}`,
  },
  Login: { title: `text-highlight ${h4}`, button: `text-highlight font-medium ${h5}` },
  Onboarding: {
    title: `${h2} text-primary text-center pb-4`,
    description: `${body2} text-center p-4`,
    accountAccessBody: `${body2} text-center`,
    accountAccessButton: `${button} text-canvas`,
    permissionTitle: 'font-sora text-[16px] leading-7',
    permissionDescription: 'font-sora text-[14px] leading-6',
    preferencesSkip: `text-primary ${body1}`,
    finalOnboarding: `text-primary text-center ${body1}`,
    noInternetTitle: `${h2} text-center`,
    noInternetDescription: `${body2} text-center p-4`,
  },
  PrimaryButton: {
    primaryButtonActive: `${body1} text-white font-bold`,
    primaryButtonInactive: `${body1} text-textSecondary font-bold`,
  },
  PreferencesModal: {
    topTitleText: `text-canvas ${h5}`,
    topWelcomeText: `text-textPrimary ${body1}`,
    questionText: `text-primary ${subtitle1}`,
    questionTextRed: `text-error ${subtitle1}`,
    answerText: `text-g1 ${body1}`,
    selectedText: `text-textPrimary ${body1}`,
    saveButton: `text-canvas ${button}`,
    cancelButton: `text-g3 ${button}`,
  },
  // white has too little contrast on the highlight colour
  VenueHoursScreen: { dateActive: `text-primary ${subtitle1}` },
  ScreenHeader: {
    planTitle: `text-textPrimary ${h4}`,
    storeTitle: `text-textPrimary ${h4}`,
    fastTrackTitle: `text-textPrimary ${h4}`,
    infoTitle: `text-textPrimary text-center align-middle pt-1 px-1 ${h4}`,
    messageTitle: `text-textPrimary ml-2 ${h4}`,
    hoursTitle: `text-canvas ${h4}`,
    scanTitle: `text-g0 textAlignVertical-middle ${h4}`,
  },
  Plan: {
    headerTitle: `text-textPrimary ${h3}`,
    headerSubtitle: `text-textSecondary mt-1 ${body2}`,
    headerAction: `text-canvas ${subtitle1}`,
    tabActive: `text-canvas ${body1}`,
    tabInactive: `text-textPrimary ${body1}`,
    emptyTitle: 'w-full font-sora-semibold text-xl text-textPrimary text-center leading-7',
    emptySubtitle: `text-textSecondary text-center mt-2 ${body1}`,
    cardTitle: 'font-sora-semibold text-base text-textPrimary leading-5',
    cardDescription: `text-textSecondary mt-1 ${body2}`,
    cardCategory: 'font-sora-medium text-xs text-link uppercase mt-2',
    cardScheduleDay: scheduleCaption,
    cardScheduleMeridiem: scheduleCaption,
    cardScheduleTime: 'font-sora-semibold text-base text-textPrimary text-center leading-5',
    cardScheduleAnytime: `${scheduleCaption} mt-1`,
    browseTabActive: `text-canvas ${body2}`,
    categoryChipActive: `text-canvas ${body2}`,
    browseTabInactive: `text-textPrimary ${body2}`,
    categoryChipInactive: `text-textPrimary ${body2}`,
  },
  DialogToast: {
    title: `text-textPrimary ${h5}`,
    message: `text-textSecondary ${body2}`,
    confirm: `text-canvas ${button}`,
    cancel: `text-textPrimary ${button}`,
  },
  LoginFromProfile: { button: `text-textPrimary ${button}` },
  Profile: {
    menuText: `text-primary ${subtitle1}`,
    benefitText: `text-tertiary ${subtitle1}`,
    // the highlight colour has too little contrast on white
    topText: `text-primary text-center ${h3}`,
    title: `text-textPrimary ${h3}`,
    cardTitle: `text-canvas ${tile}`,
  },
  AddTicketsAndVouchersModal: {
    headerTitle: `text-g6 ${h5}`,
    descriptionText: `text-primary ${body1}`,
    textInputTopLabel: `text-g1 font-bold ${caption}`,
    subText: `text-g2 ${body2}`,
    sectionSubText: `text-g2 ${body2}`,
    sectionTitle: `text-primary ${h4}`,
    primaryButtonText: `text-g6 ${button}`,
    outlinedButtonText: `text-primary ${button}`,
    orText: `text-g2 font-bold ${body2}`,
    cancelLink: `text-link ${button}`,
  },
}
