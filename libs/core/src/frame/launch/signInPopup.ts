/** On phones, the sign-in page returns to the app automatically. */
export const closeSignInPopup = (): boolean => false
