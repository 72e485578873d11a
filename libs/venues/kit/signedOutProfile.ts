type SignedOutColours = {
  benefits: string
  /** icons of the menu rows */
  icons?: string
  button: string
  lineOverButton?: string
  /** between the menu rows */
  line?: string
}

/** Settings of the profile for signed-out guests. Takes colour values, not names. */
export const signedOutProfile = ({ benefits, icons = benefits, button, line = '#D8D8D8', lineOverButton = line }: SignedOutColours) => ({
  benefits: ['passes', 'infoOutline', 'heart'].map((kind) => ({ kind, iconColor: benefits })),
  menuItem: { borderColor: line, iconColor: icons, chevronColor: icons },
  loginButton: { borderTopColor: lineOverButton, buttonBackgroundColor: button },
})
