/** On phones, the sign-in page returns to the app by itself. */
export const closeSignInPopup = (): boolean => false
