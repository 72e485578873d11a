// Expo writes it into the build, and only where it is spelled out like this.
// The app's own tab bars and menus hold such links, so they work without a host as well: then with one that nobody can own.
const host = process.env.EXPO_PUBLIC_APPLINK_HOST || 'app.invalid'

/** What the address of every place in the app begins with. */
export const APPLINK_BASE_URL = `https://${host}`

/** A host that only begins like ours is another one. */
export const isApplinkUrl = (text: string): boolean =>
  text.startsWith(APPLINK_BASE_URL) && /^([/?#]|$)/.test(text.slice(APPLINK_BASE_URL.length))
