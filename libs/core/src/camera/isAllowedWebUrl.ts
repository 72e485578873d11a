// Expo inlines this variable only if its full name is written here
const setting: string = process.env.EXPO_PUBLIC_SCAN_ALLOWED_WEB_HOSTS ?? ''

/** Hosts (in lower case) whose pages a scanned code may open. Other pages are blocked, because anybody can put up a code. */
export const SCAN_ALLOWED_WEB_HOSTS = setting
  .split(',')
  .map((host) => host.trim().toLowerCase())
  .filter(Boolean)

/** Subdomains of an allowed host are allowed too. */
export function isAllowedWebUrl(text: string): boolean {
  if (!URL.canParse(text)) return false
  const { protocol, hostname } = new URL(text)
  if (protocol !== 'https:' && protocol !== 'http:') return false
  const host = hostname.toLowerCase()
  return SCAN_ALLOWED_WEB_HOSTS.some((allowed) => host === allowed || host.endsWith(`.${allowed}`))
}
