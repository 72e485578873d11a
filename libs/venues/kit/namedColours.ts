import { type BaseColourPalette, type ColourKey, processComponentColours } from '@core/index'

/** The colours that screens look up by name. Each is a role of the brand's palette, or the same colour for all brands. */
const shared = {
  colourPrimary: 'primary',
  colourSecondary: 'secondary',
  colourNav: 'tertiary',
  colourAccent: 'highlight',
  colourCard: '#FFFFFF',
  colourBlack: 'secondary',
  colourError: 'error',
  colourLoginChevron: 'highlight',
  colourHomeHeader: 'link',
  colourHomeBackground: 'tertiary',
  colourBackground: 'canvas',
  colourMenuItemIcon: 'primary',
  colourMessageRead: '#F2F2F2',
  colourMessageIconNumber: 'textPrimary',
  colourMessageExpiresTag: 'tertiary',
  colourPreferenceAnswerBorder: 'highlight',
  colourExternalWebviewHeaderBackground: 'primary',
  colourExternalWebviewText: 'canvas',
  colourIcon: 'primary',
  colourWhite: 'canvas',
  colourBorder: '#D8D8D8',
  colourPreferenceBorder: 'textSecondary',
  colourTextInputBorder: '#BABABA',
  colourTertiary: 'tertiary',
  colourStatusText: 'textPrimary',
  colourLink: 'link',
  colourButtonPrimary: 'link',
  colourBackChevron: '#000000',
  colourMenuOverflowIcon: 'canvas',
}

export const namedColours = (palette: BaseColourPalette, own: Record<string, ColourKey> = {}) => coloursFrom(palette, { ...shared, ...own })

export const coloursFrom = (palette: BaseColourPalette, names: Record<string, ColourKey>) => ({
  // hexadecimal 26 is an opacity of 15 %
  colourPreferenceAnswerSelected: `${palette.highlight}26`,
  ...processComponentColours(names, palette),
})
