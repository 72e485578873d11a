import { type BrandInput, type ColourKey, ZuCoreComponents as core } from '@core/index'
import { recoloured } from './recoloured'

/** Tickets and passes stay white by night, as paper does; what else is white by day takes a step up from the canvas. */
export const eventComponents = (inputLine: ColourKey): BrandInput['components'] => ({
  EditProfileScreen: recoloured(core.EditProfileScreen, { disabledBackground: 'G1', disabledAction: 'G1' }),
  OverflowMenuItem: recoloured(core.OverflowMenuItem, { activeBackground: 'link', inactiveBackground: 'tertiary', activeIcon: 'canvas' }),
  EntitlementCardFront: recoloured(core.EntitlementCardFront, { cardBackground: 'G6', codeBackground: 'G6' }),
  EntitlementCardBack: recoloured(core.EntitlementCardBack, { cardBackground: 'G6' }),
  EntitlementFlipToggle: recoloured(core.EntitlementFlipToggle, { icon: 'G6' }),
  MirvEntitlementCardFront: recoloured(core.MirvEntitlementCardFront, { cardBackground: 'G6' }),
  MirvOneshotCardFront: recoloured(core.MirvOneshotCardFront, { cardBackground: 'G6', statePillText: 'G0' }),
  MirvSessionCardFront: recoloured(core.MirvSessionCardFront, { cardBackground: 'G6' }),
  MirvOneshotCard: recoloured(core.MirvOneshotCard, { titleText: 'G6', subtitleText: 'G6' }),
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
  VenueSwitcher: recoloured(core.VenueSwitcher, { chevronColour: 'link' }),
  WalletMenuRow: recoloured(core.WalletMenuRow, { icon: 'textPrimary' }),
})
