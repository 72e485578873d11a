import { type BrandInput, type ColourKey, ZuCoreComponents as core } from '@core/index'
import { recoloured } from './recoloured'

export type EventSurfaces = {
  /** border of disabled text fields */
  inputLine: ColourKey
  /** background of items that a guest can add to their plan */
  planCard: ColourKey
}

/** Component colours of the dark theme. Tickets and passes stay white, like paper. Other white surfaces become a little lighter than the canvas. */
export const eventComponents = ({ inputLine, planCard }: EventSurfaces): BrandInput['components'] => ({
  EditProfileScreen: recoloured(core.EditProfileScreen, { disabledBackground: 'G1', disabledAction: 'G1' }),
  OverflowMenuItem: recoloured(core.OverflowMenuItem, {
    activeBackground: 'link',
    inactiveBackground: 'tertiary',
    activeIcon: 'canvas',
    inactiveIcon: 'textPrimary',
  }),
  EntitlementCardFront: recoloured(core.EntitlementCardFront, { cardBackground: 'G6', codeBackground: 'G6' }),
  EntitlementCardBack: recoloured(core.EntitlementCardBack, { cardBackground: 'G6' }),
  EntitlementFlipToggle: recoloured(core.EntitlementFlipToggle, { icon: 'G6' }),
  MirvEntitlementCardFront: recoloured(core.MirvEntitlementCardFront, { cardBackground: 'G6' }),
  MirvOneshotCardFront: recoloured(core.MirvOneshotCardFront, { cardBackground: 'G6', statePillText: 'G0' }),
  MirvSessionCardFront: recoloured(core.MirvSessionCardFront, { cardBackground: 'G6' }),
  MirvOneshotCard: recoloured(core.MirvOneshotCard, { titleText: 'G6', subtitleText: 'G6' }),
  EmptyPlan: recoloured(core.EmptyPlan, { startBrowseButtonTextColour: 'canvas' }),
  PlanItemBrowser: recoloured(core.PlanItemBrowser, {
    browseTabInactiveBackground: 'secondary',
    categoryChipInactiveBackground: 'secondary',
    allCategoriesInactiveBackground: 'secondary',
    itemCardBackground: planCard,
  }),
  PlanListItem: recoloured(core.PlanListItem, {
    cardBackground: 'secondary',
    scheduleRailBackground: 'secondary',
    scheduleAnytimeIcon: 'textPrimary',
    categoryText: 'link',
    dragHandleIcon: 'textPrimary',
    removeIcon: 'textPrimary',
  }),
  PlanScreen: recoloured(core.PlanScreen, { segmentBackground: 'secondary' }),
  ZuTextInput: recoloured(core.ZuTextInput, { border: 'tertiary', disabledBorder: inputLine, errorBorder: 'error' }),
  StoreCard: recoloured(core.StoreCard, { contentBackground: 'secondary', defaultText: 'textPrimary' }),
  StoreCategoryFilter: recoloured(core.StoreCategoryFilter, {
    filterContainerBackground: 'secondary',
    activePillBackground: 'highlight',
    activeIcon: 'canvas',
    activeLabel: 'canvas',
    inactiveIcon: 'link',
    inactiveLabel: 'link',
  }),
  StoreScreen: recoloured(core.StoreScreen, { categoryTitle: 'textPrimary' }),
  VenueSwitcher: recoloured(core.VenueSwitcher, { chevronColour: 'link', labelSurface: 'secondary' }),
  WalletMenuRow: recoloured(core.WalletMenuRow, { icon: 'textPrimary' }),
  WalletParkFilterChip: recoloured(core.WalletParkFilterChip, { inactiveBackground: 'secondary' }),
})
