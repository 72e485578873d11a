import { Colours } from '@core/brand/flatColours'
import { canOpen, openBrowser, openExternal } from '@device/external'
import { isWebUrl } from '@widgets/isWebUrl'
import { appendUtmParamsToExternalUrl } from './campaignParameters'

/** Web hosts whose profile pages open in a separate app, with the start of that app's links. */
const socialApps: Record<string, string> = {
  'instagram.com': 'instagram://user?username=',
  'youtube.com': 'vnd.youtube://',
  'x.com': 'x://user?screen_name=',
}

/** Converts the web address of a social profile to a link into the network's app. Returns any other address unchanged. */
export function checkIfWebOrSocial(address: string): string {
  if (!URL.canParse(address)) return address
  const { hostname, pathname } = new URL(address)
  const host = hostname.replace('www.', '')
  return Object.hasOwn(socialApps, host) ? socialApps[host] + pathname.replace(/^\/|\/$/g, '') : address
}

/** Throws if the address is invalid. */
export async function inAppBrowserOpenLink(address: string): Promise<void> {
  const page = appendUtmParamsToExternalUrl(address, 'InAppBrowser')
  if (await openBrowser(page, Colours.colourExternalWebviewHeaderBackground)) return
  if (await canOpen(page)) await openExternal(page)
}

/**
 * Opens any address: social profiles in the network's app, web pages in the in-app browser, others in the app that handles them. Never
 * throws.
 */
export async function openUrl(address: string): Promise<void> {
  try {
    const target = checkIfWebOrSocial(address)
    if (!isWebUrl(target) && (await openExternal(target))) return
    if (isWebUrl(address)) await inAppBrowserOpenLink(address)
  } catch {
    // do not log the error: it contains the address, which may include a secret
    console.error('Cannot open an invalid web address')
  }
}
