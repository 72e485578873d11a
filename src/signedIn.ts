/** A phone's sign-in page comes back to the app by itself. */
export const closeSignIn = (): boolean => false
