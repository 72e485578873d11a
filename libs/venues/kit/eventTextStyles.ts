import type { BrandTextStyles } from '@core/brand/brand'
import { storeCardTicket } from './textStyles'
import { zanoTypography } from './typography'

const { h2, h3, h4, h5, subtitle1, subtitle2, body1, body2, button, caption, overline } = zanoTypography

/** Text styles in which events differ from parks: light text on dark backgrounds, and coloured links. */
export const eventTextStyles: BrandTextStyles = {
  HomeHeader: {
    homeCardHeader: `text-link ${h4}`,
    homeCardHeaderDark: `text-link ${h4}`,
    homeCardHeaderInactive: `text-link ${h4}`,
    homeCardHeaderInactiveDark: `text-link ${h4}`,
  },
  VenueHours: { errorText: `text-textPrimary ${subtitle1}` },
  VenueHoursDark: { labelText: `text-textPrimary ${subtitle1}`, errorText: `text-textPrimary ${subtitle1}` },
  HomeScreenMessage: { title: `text-textPrimary ${h4}`, body: `text-textPrimary ${body2}` },
  Login: { title: `text-textPrimary ${h4}` },
  Onboarding: {
    noInternetTitle: `text-textPrimary text-center ${h2}`,
    noInternetDescription: `text-textSecondary text-center p-4 ${body2}`,
  },
  Profile: {
    menuText: `text-link ${subtitle1}`,
    benefitText: `text-textPrimary ${subtitle1}`,
    topText: `text-textPrimary text-center ${h3}`,
  },
  DialogToast: { cancel: `text-link ${button}` },
  PreferencesModal: { questionText: `text-primary ${subtitle1}`, answerText: `text-textPrimary ${body1}` },
  ScreenHeader: {
    hoursTitle: `text-textPrimary ${h4}`,
    scanTitle: `text-textPrimary ${h4}`,
    eventsTitle: `text-textPrimary text-center align-middle pt-1 px-1 ${h4}`,
  },
  InfoScreen: { infoText: `text-primary ${subtitle1}` },
  VenueHoursScreen: {
    headerText: `text-textPrimary ${overline}`,
    dayText: `text-textPrimary font-semibold mb-3 ${body1}`,
    dateActive: `text-canvas ${subtitle1}`,
    dateInactive: `text-textPrimary ${subtitle1}`,
  },
  TicketsAndVouchersScreen: { ticketsAndVouchersHeaderTitle: `text-primary ${h5}` },
  TicketCard: {
    ticketID: `text-textPrimary ${body2}`,
    ticketDesc: `text-textPrimary ${h5}`,
    ticketValidity: `text-textPrimary ${body2}`,
    stackCount: `text-textPrimary ${body2}`,
  },
  WalletMenuRow: { rowLabel: 'text-textPrimary text-base font-normal' },
  WalletGroupSection: { label: 'text-g0 text-base font-medium', count: 'text-g2 text-base font-normal' },
  AddTicketsAndVouchersModal: { descriptionText: `text-primary ${body1}`, sectionSubText: `text-textPrimary ${body2}` },
  Events: { eventsTitle: `text-link ${h5}`, errorText: `text-textPrimary ms-2 font-medium ${body1}` },
  OverflowMenu: {
    screenNameInactive: `text-textPrimary text-left pl-2 ${h5}`,
    screenNameActive: `text-canvas text-left pl-2 ${h5}`,
  },
  StoreCardTicket: storeCardTicket,
  VenueSelectorCard: { title: `text-link ${h4}`, subtitle: `text-textPrimary ${subtitle2}`, description: `text-textPrimary ${body1}` },
  VenueSwitcher: { item: `text-textPrimary ${subtitle1}`, itemSubtitle: `text-textPrimary/70 ${caption}` },
  PrimaryButton: { primaryButtonActive: 'text-base text-canvas font-bold', primaryButtonInactive: 'text-base text-tertiary font-bold' },
}
