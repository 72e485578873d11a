// Expo writes it into the build, and only where it is spelled out like this
const setting: string = process.env.EXPO_PUBLIC_SCAN_ALLOWED_WEB_HOSTS ?? ''

/** Hosts whose pages a scanned code may open, in small letters. Anybody can stick a code on a wall, so there are no others. */
export const SCAN_ALLOWED_WEB_HOSTS = setting
  .split(',')
  .map((host) => host.trim().toLowerCase())
  .filter(Boolean)

/** A subdomain counts as its host. */
export function isAllowedWebUrl(text: string): boolean {
  if (!URL.canParse(text)) return false
  const { protocol, hostname } = new URL(text)
  if (protocol !== 'https:' && protocol !== 'http:') return false
  const host = hostname.toLowerCase()
  return SCAN_ALLOWED_WEB_HOSTS.some((allowed) => host === allowed || host.endsWith(`.${allowed}`))
}
