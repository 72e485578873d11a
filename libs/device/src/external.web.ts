import { parseGeoUri } from './geoUri'

const isPhone = () => /Mobi/.test(navigator.userAgent)

// Web pages open in a new tab, and the browser passes some other schemes to an app. All others are refused: "javascript:" would run in this
// page, and most do nothing.
const tabProtocols = ['http:', 'https:']
const appProtocols: Record<string, () => boolean> = { 'mailto:': () => true, 'tel:': isPhone, 'sms:': isPhone }

function toBrowserUrl(url: string): URL | null {
  const place = parseGeoUri(url)
  if (!place) return URL.canParse(url) ? new URL(url) : null
  const mapOrigin = 'https://www.openstreetmap.org'
  if ('search' in place) return new URL(`${mapOrigin}/search?query=${place.search}`)
  const [latitude, longitude] = place.point.split(',')
  return new URL(`${mapOrigin}/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`)
}

function isSupported(url: URL | null): url is URL {
  return url !== null && (tabProtocols.includes(url.protocol) || appProtocols[url.protocol]?.() === true)
}

/** Call this in a press handler, before any `await`: otherwise the browser blocks the tab. */
function openTab(url: URL): boolean {
  const tab = window.open(url, '_blank')
  // otherwise the new page could navigate this one
  if (tab) tab.opener = null
  return tab !== null
}

export const canOpen = async (url: string) => isSupported(toBrowserUrl(url))

export async function openExternal(url: string): Promise<boolean> {
  const parsed = toBrowserUrl(url)
  if (!isSupported(parsed)) return false
  if (tabProtocols.includes(parsed.protocol)) return openTab(parsed)
  location.assign(parsed)
  return true
}

export async function openBrowser(url: string): Promise<boolean> {
  const parsed = toBrowserUrl(url)
  return parsed !== null && tabProtocols.includes(parsed.protocol) && openTab(parsed)
}

export const hasAppSettings = false

export const openAppSettings = async () => false

export function saveFile(name: string, type: string, text: string): boolean {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([text], { type }))
  link.download = name
  link.click()
  // some browsers start to read the file later
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  return true
}
