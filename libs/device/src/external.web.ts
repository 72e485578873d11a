import { parseGeoAddress } from './geoAddress'

const isPhone = () => /Mobi/.test(navigator.userAgent)

// A browser opens web pages in a new tab and passes some other schemes to an app. Any other would run in this page or do nothing.
const tabProtocols = ['http:', 'https:']
const appProtocols: Record<string, () => boolean> = { 'mailto:': () => true, 'tel:': isPhone, 'sms:': isPhone }

function toBrowserUrl(address: string): URL | null {
  const place = parseGeoAddress(address)
  if (!place) return URL.canParse(address) ? new URL(address) : null
  const mapOrigin = 'https://www.openstreetmap.org'
  if ('search' in place) return new URL(`${mapOrigin}/search?query=${place.search}`)
  const [latitude, longitude] = place.point.split(',')
  return new URL(`${mapOrigin}/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`)
}

function canOpenNow(url: URL | null): url is URL {
  return url !== null && (tabProtocols.includes(url.protocol) || appProtocols[url.protocol]?.() === true)
}

/** Call this in a press handler, before any `await`: otherwise the browser blocks the tab. */
function openTab(url: URL): boolean {
  const tab = window.open(url, '_blank')
  // otherwise the new page could navigate this one
  if (tab) tab.opener = null
  return tab !== null
}

export const canOpen = async (address: string) => canOpenNow(toBrowserUrl(address))

export async function openExternal(address: string): Promise<boolean> {
  const url = toBrowserUrl(address)
  if (!canOpenNow(url)) return false
  if (tabProtocols.includes(url.protocol)) return openTab(url)
  location.assign(url)
  return true
}

export async function openBrowser(address: string): Promise<boolean> {
  const url = toBrowserUrl(address)
  return url !== null && tabProtocols.includes(url.protocol) && openTab(url)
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
