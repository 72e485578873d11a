import type { BrandTextStyles } from '@core/brand/brand'
import { zanoTypography } from './typography'

const { h3, h4, h5, subtitle1, subtitle2, body1, body2, button, caption, overline } = zanoTypography

/** Text styles in which all parks differ from the customer's base brand. */
const parkStyles = (foreground: string): BrandTextStyles => ({
  HomeHeader: {
    homeCardHeader: `${foreground} ${h4}`,
    homeCardHeaderDark: `text-canvas ${h4}`,
    homeCardHeaderInactive: `text-link ${h4}`,
    homeCardHeaderInactiveDark: `text-canvas ${h4}`,
  },
  VenueHours: { labelText: `${foreground} ${subtitle1}`, errorText: `text-error ${subtitle1}` },
  BackButton: { text: `text-highlight ${h5}` },
  Pelvane: {
    title: `${foreground} ${h5}`,
    titleBold: `${foreground} ${h5}`,
    body: `${foreground} ${body2}`,
    bodyRead: `text-textSecondary ${body2}`,
    expiresTag: `absolute -top-3 -left-5 w-[102px] h-[20px] py-[2px] mb-[2px] text-center text-canvas bg-highlight ${caption}`,
  },
  HomeScreenMessage: { title: `text-canvas ${h4}`, body: `text-canvas ${body2}` },
  PelvaneFullScreenMessage: {
    publishDateTime: `text-textSecondary ${subtitle2}`,
    title: `${foreground} ${h3}`,
    body: `text-textSecondary ${body1}`,
    label: `text-link ${button}`,
    expiresTag: `text-g6 ${subtitle2}`,
    sectionTitleText: `text-textSecondary p-4 pb-2 ${subtitle1}`,
    couponTextFormat: `text-g2 ${h4}`,
    redeemedTextFormat: `text-textSecondary pb-[16px] pt-1 ${body1}`,
    termsAndConditionsText: `text-textSecondary p-4 pt-0 ${caption}`,
  },
  LoginFromProfile: { button: `text-canvas ${button}` },
  Profile: { menuText: `text-tertiary ${subtitle1}`, topText: `text-highlight self-center ${h3}`, title: `${foreground} ${h3}` },
  PreferencesModal: { questionText: `${foreground} ${subtitle1}` },
  HeroCarouselItem: { ctaText: `text-canvas ${body1}` },
  ScreenHeader: { scanTitle: `text-canvas ${h4}` },
  InfoScreen: { separatorText: `text-g2 ${overline}`, infoText: `${foreground} ${subtitle1}`, errorText: `text-error ${body1}` },
  VenueHoursScreen: {
    headerText: `text-g2 ${overline}`,
    dayText: `text-g2 font-semibold mb-3 ${body1}`,
    dateText: `${foreground} p-4 mt-5 ${h4}`,
    dateInPast: `text-textSecondary ${subtitle1}`,
    dateActive: `text-canvas ${subtitle1}`,
    dateInactive: `text-highlight ${subtitle1}`,
    getDirectionsText: `${foreground} font-medium ms-2 ${body1}`,
  },
  TicketsAndVouchersScreen: {
    ticketsAndVouchersHeaderTitle: `${foreground} ${h5}`,
    addTicketsText: `text-textSecondary ${body1}`,
    expiredLabel: `text-canvas ${h5}`,
    selectedTabText: `text-textPrimary ${body1}`,
    unselectedTabText: `text-textPrimary ${body1}`,
  },
  TicketCard: { ticketID: `text-canvas ${body2}`, ticketDesc: `text-canvas ${h5}` },
  AddTicketsAndVouchersModal: {
    headerTitle: `text-canvas ${h5}`,
    descriptionText: `${foreground} ${body1}`,
    textInputTopLabel: `text-g3 ${subtitle2}`,
    subText: `text-textSecondary ${body2}`,
  },
  Events: {
    eventsTitle: `text-textPrimary ${h5}`,
    startDate: `text-textPrimary ${subtitle2}`,
    errorText: `text-g0 ms-2 font-medium ${body1}`,
  },
  EventsDark: { errorText: `text-canvas ms-2 font-medium ${body1}` },
  OverflowMenu: {
    screenNameInactive: `text-canvas text-left pl-2 ${h5}`,
    screenNameActive: `text-textPrimary text-left pl-2 ${h5}`,
  },
  VenueSelectorCard: { subtitle: `text-link ${subtitle2}` },
  VenueSwitcher: {
    label: `text-white ${h5}`,
    title: `text-center ${h4}`,
    item: `text-g6 ${subtitle1}`,
    itemSubtitle: `text-g6/70 ${caption}`,
  },
})

/** Truncates long titles and texts on the cards of the ticket shop. */
export const storeCardTicket = { title: `text-wrap line-clamp-2 ${h5}`, body: `text-wrap line-clamp-3 ${caption}` }

/** The text styles of a park: the shared ones in its text colour, overridden by its own. */
export function textStyles(own: BrandTextStyles, foreground = 'text-textPrimary'): BrandTextStyles {
  const styles = parkStyles(foreground)
  for (const [component, elements] of Object.entries(own)) styles[component] = { ...styles[component], ...elements }
  return styles
}
