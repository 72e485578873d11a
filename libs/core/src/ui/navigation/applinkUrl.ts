// Expo inlines this variable only where it is spelled out in full. Tab bars and menus use app links too, so a build without a host gets one
// that nobody can register.
const host = process.env.EXPO_PUBLIC_APPLINK_HOST || 'app.invalid'

/** Start of all links into the app. */
export const APPLINK_BASE_URL = `https://${host}`

/** Also checks the character after the host, because another host may start with ours. */
export const isApplinkUrl = (text: string): boolean =>
  text.startsWith(APPLINK_BASE_URL) && /^([/?#]|$)/.test(text.slice(APPLINK_BASE_URL.length))
