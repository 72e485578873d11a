type SignedOutColours = {
  benefits: string
  /** of the menu rows */
  icons?: string
  button: string
  lineOverButton?: string
}

const line = '#D8D8D8'

/** What the profile shows to guests without an account, in literal colours. */
export const signedOutProfile = ({ benefits, icons = benefits, button, lineOverButton = line }: SignedOutColours) => ({
  benefits: ['passes', 'infoOutline', 'heart'].map((kind) => ({ kind, iconColor: benefits })),
  menuItem: { borderColor: line, iconColor: icons, chevronColor: icons },
  loginButton: { borderTopColor: lineOverButton, buttonBackgroundColor: button },
})
