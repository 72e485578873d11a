// Browsers show the sign-in page in a window that this module opens, or in place of the app. Phones need neither, so this version does
// nothing.

export const signInWindowName: string | undefined = undefined

/** Call this in the handler of the press that starts a sign-in: Safari blocks windows that open later. */
export function openSignInWindow(): void {}

/** Whether the guest has closed the window before the sign-in page was opened. */
export const hasClosedSignInWindow = (): boolean => false

/** Call this whenever a sign-in ends, even if no window is open: until then, `openSignInWindow` opens no new one. */
export function closeSignInWindow(): void {}

/** Whether the sign-in page has to replace the app, because `openSignInWindow` has opened no window. */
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

/** `answer` is the URL to which the sign-in page has redirected the guest, with a code or an error. */
export type ReturnedSignIn = SamePageSignIn & { answer: string }

/**
 * Call this on the page to which the sign-in page redirects. If that sign-in has replaced the app in this window, stores the response for
 * `returnedSignIn`, removes it from the address bar and returns true. Otherwise returns false: the response is for the window that has
 * opened this one, or forged.
 */
export const storeSignInResponse = (): boolean => false

/** Returns the sign-in that has replaced the app, if the guest has come back from it with a response. */
export const returnedSignIn = (): ReturnedSignIn | undefined => undefined

/** Like `returnedSignIn`, but also deletes the sign-in: its code and verifier can be used only once. */
export const takeReturnedSignIn = (): ReturnedSignIn | undefined => undefined
