type SignedOutColours = {
  benefits: string
  /** of the menu rows */
  icons?: string
  button: string
  lineOverButton?: string
  /** between the menu rows */
  line?: string
}

/** What the profile shows to guests without an account, in literal colours. */
export const signedOutProfile = ({ benefits, icons = benefits, button, line = '#D8D8D8', lineOverButton = line }: SignedOutColours) => ({
  benefits: ['passes', 'infoOutline', 'heart'].map((kind) => ({ kind, iconColor: benefits })),
  menuItem: { borderColor: line, iconColor: icons, chevronColor: icons },
  loginButton: { borderTopColor: lineOverButton, buttonBackgroundColor: button },
})
