// A browser's window for the sign-in page: a phone shows that page itself.

export const signInWindowName: string | undefined = undefined

export function openSignInWindow(): void {}

export const hasClosedSignInWindow = (): boolean => false

export function closeSignInWindow(): void {}

/** Whether the sign-in page has to replace the app, since the browser has no second window. */
export const signsInOnSamePage = (): boolean => false

/** What the app needs to complete a sign-in after a restart. */
export type SamePageSignIn = {
  state: string
  codeVerifier: string
  /** where the guest was; undefined above all venues */
  venueId?: string
}

/** Replaces the app with the sign-in page. Resolves if the guest goes back instead of signing in. */
export async function leaveForSignIn(_signInPage: string, _signIn: SamePageSignIn): Promise<void> {}

/** `answer` is the address that the sign-in page has sent the guest back to. */
export type ReturnedSignIn = SamePageSignIn & { answer: string }

/**
 * For the page that the sign-in page leads back to: keeps the answer for the app, and gives that page the address that the app had. False if
 * the answer belongs to no sign-in of this window: it may be for the app that has opened this one, or made up by somebody.
 */
export const keepSignInAnswer = (): boolean => false

/** The sign-in that the app was replaced for, once it has an answer. */
export const returnedSignIn = (): ReturnedSignIn | undefined => undefined

/** The same, only once: code and verifier are deleted. */
export const takeReturnedSignIn = (): ReturnedSignIn | undefined => undefined
