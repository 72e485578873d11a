/** A brand's colours by name. */
export type ComponentColourSet = Partial<Record<keyof typeof Colours, string>> & Record<string, string | undefined>

/** Some components always use these, others only if the brand does not define the colour. `useFirstColour` never uses them. */
export const Colours = {
  colourPrimary: '#003764',
  colourSecondary: '#7c7c7c',
  colourNav: '#003764',
  colourAccent: '#d55e2d',
  colourActiveTab: '#FFFFFF',
  colourCard: '#FFFFFF',
  colourBlack: '#000000',
  colourError: '#E50000',
  colourLoginChevron: '#449CCB',
  colourHomeHeader: '#449CCB',
  colourWeatherHeader: '#ffffff',
  colourHomeBackground: '#ffffff',
  colourTextInputText: '#1a1a1a',
  colourTabInActive: '#ffffff',
  colourMenuItemIcon: '#449CCB',
  colourMessageRead: '#F2F2F2',
  colourMessageIconNumber: '#1A1A1A',
  colourMessageExpiresTag: '#D55C2D',
  colourPreferenceAnswerBorder: '#D55C2D',
  colourExternalWebviewHeaderBackground: '#003764',
  colourExternalWebviewText: '#FFFFFF',
  colourIcon: '#000000',
  colourCarFinderIcon: '#FFFFFF',
  colourCarFinderHeader: '#FFFFFF',
  colourWhite: '#FFFFFF',
  colourBorder: '#D8D8D8',
  colourPreferenceBorder: '#D8D8D8',
  colourTextInputBorder: '#BABABA',
  colourTertiary: '#30654A',
  colourStatusText: '#1A1A1A',
  colourPreferenceAnswerSelected: 'rgba(213, 92, 45, 0.15)',
  colourLink: '#449CCB',
  colourButtonPrimary: '#449CCB',
  colourBackChevron: '#000000',
  colourMenuOverflowIcon: '#FFFFFF',
  colourMenuOverflowIconActive: '#d55e2d',
  colourOverflowMenuItemText: '#000000',
}

const { colourActiveTab: _, ...shared } = Colours

/** For cards on a dark background. */
export const DarkColours: Omit<typeof Colours, 'colourActiveTab'> = {
  ...shared,
  colourPrimary: '#FFFFFF',
  colourNav: '#FFFFFF',
  colourCard: '#003764',
  colourLoginChevron: '#FFFFFF',
  colourMenuItemIcon: '#FFFFFF',
  colourIcon: '#FFFFFF',
  colourTextInputBorder: '#FFFFFF',
  colourStatusText: '#FFFFFF',
  colourPreferenceAnswerSelected: 'rgba(255, 255, 255, 0.15)',
  colourLink: '#FFFFFF',
  colourButtonPrimary: '#FFFFFF',
  colourBackChevron: '#FFFFFF',
}
