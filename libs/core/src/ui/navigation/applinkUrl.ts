// Expo inlines this variable only if its full name is written here. Tab bars and menus need app links even in a build without a host:
// nobody can register a host that ends in ".invalid".
const host = process.env.EXPO_PUBLIC_APPLINK_HOST || 'app.invalid'

/** Start of all app links. */
export const APPLINK_BASE_URL = `https://${host}`

/** Also checks the character after the host, because another host may start with ours. */
export const isApplinkUrl = (text: string): boolean =>
  text.startsWith(APPLINK_BASE_URL) && /^([/?#]|$)/.test(text.slice(APPLINK_BASE_URL.length))
