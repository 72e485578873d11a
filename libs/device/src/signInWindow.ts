// The window that browsers need for the sign-in page. Phones open that page themselves.

export const signInWindowName: string | undefined = undefined

export function openSignInWindow(): void {}

export const hasClosedSignInWindow = (): boolean => false

export function closeSignInWindow(): void {}

/** Whether the sign-in page has to replace the app, because the browser has no second window. */
export const signsInOnSamePage = (): boolean => false

/** What the app needs to complete a sign-in after a restart. */
export type SamePageSignIn = {
  state: string
  codeVerifier: string
  /** the current venue, if any */
  venueId?: string
}

/** Replaces the app with the sign-in page. Resolves if the guest goes back instead of signing in. */
export async function leaveForSignIn(_signInPage: string, _signIn: SamePageSignIn): Promise<void> {}

/** `answer` is the address to which the sign-in page has redirected the guest. */
export type ReturnedSignIn = SamePageSignIn & { answer: string }

/**
 * For the page to which the sign-in page redirects: stores its address for the app, and restores the address that the app had before.
 * Returns false if the response belongs to no sign-in of this window: it may be for the window that has opened this one, or forged.
 */
export const storeSignInResponse = (): boolean => false

/** The sign-in that has replaced the app, once the response is there. */
export const returnedSignIn = (): ReturnedSignIn | undefined => undefined

/** Returns the same, and deletes it: code and verifier are used only once. */
export const takeReturnedSignIn = (): ReturnedSignIn | undefined => undefined
