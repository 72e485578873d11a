// A browser's window for the sign-in page: a phone shows that page itself.

export const signInWindowName: string | undefined = undefined

export function openSignInWindow(): void {}

export const hasClosedSignInWindow = (): boolean => false

export function closeSignInWindow(): void {}
