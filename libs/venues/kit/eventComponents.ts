import { type BrandInput, type ColourKey, ZuCoreComponents as core } from '@core/index'
import { withColours } from './withColours'

export type EventSurfaces = {
  /** border of disabled text fields */
  inputLine: ColourKey
  /** background of items that a guest can add to their plan */
  planCard: ColourKey
}

/** Component colours of the dark theme. Tickets and passes stay white, like paper. Other white surfaces become a little lighter than the canvas. */
export const eventComponents = ({ inputLine, planCard }: EventSurfaces): BrandInput['components'] => ({
  EditProfileScreen: withColours(core.EditProfileScreen, { disabledBackground: 'G1', disabledAction: 'G1' }),
  OverflowMenuItem: withColours(core.OverflowMenuItem, {
    activeBackground: 'link',
    inactiveBackground: 'tertiary',
    activeIcon: 'canvas',
    inactiveIcon: 'textPrimary',
  }),
  EntitlementCardFront: withColours(core.EntitlementCardFront, { cardBackground: 'G6', codeBackground: 'G6' }),
  EntitlementCardBack: withColours(core.EntitlementCardBack, { cardBackground: 'G6' }),
  EntitlementFlipToggle: withColours(core.EntitlementFlipToggle, { icon: 'G6' }),
  MirvEntitlementCardFront: withColours(core.MirvEntitlementCardFront, { cardBackground: 'G6' }),
  MirvOneshotCardFront: withColours(core.MirvOneshotCardFront, { cardBackground: 'G6', statePillText: 'G0' }),
  MirvSessionCardFront: withColours(core.MirvSessionCardFront, { cardBackground: 'G6' }),
  MirvOneshotCard: withColours(core.MirvOneshotCard, { titleText: 'G6', subtitleText: 'G6' }),
  EmptyPlan: withColours(core.EmptyPlan, { startBrowseButtonTextColour: 'canvas' }),
  PlanItemBrowser: withColours(core.PlanItemBrowser, {
    browseTabInactiveBackground: 'secondary',
    categoryChipInactiveBackground: 'secondary',
    allCategoriesInactiveBackground: 'secondary',
    itemCardBackground: planCard,
  }),
  PlanListItem: withColours(core.PlanListItem, {
    cardBackground: 'secondary',
    scheduleRailBackground: 'secondary',
    scheduleAnytimeIcon: 'textPrimary',
    categoryText: 'link',
    dragHandleIcon: 'textPrimary',
    removeIcon: 'textPrimary',
  }),
  PlanScreen: withColours(core.PlanScreen, { segmentBackground: 'secondary' }),
  ZuTextInput: withColours(core.ZuTextInput, { border: 'tertiary', disabledBorder: inputLine, errorBorder: 'error' }),
  StoreCard: withColours(core.StoreCard, { contentBackground: 'secondary', defaultText: 'textPrimary' }),
  StoreCategoryFilter: withColours(core.StoreCategoryFilter, {
    filterContainerBackground: 'secondary',
    activePillBackground: 'highlight',
    activeIcon: 'canvas',
    activeLabel: 'canvas',
    inactiveIcon: 'link',
    inactiveLabel: 'link',
  }),
  StoreScreen: withColours(core.StoreScreen, { categoryTitle: 'textPrimary' }),
  VenueSwitcher: withColours(core.VenueSwitcher, { chevronColour: 'link', labelSurface: 'secondary' }),
  WalletMenuRow: withColours(core.WalletMenuRow, { icon: 'textPrimary' }),
  WalletParkFilterChip: withColours(core.WalletParkFilterChip, { inactiveBackground: 'secondary' }),
})
