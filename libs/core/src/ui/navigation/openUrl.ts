import { Colours } from '@core/brand/flatColours'
import { canOpen, openBrowser, openExternal } from '@device/external'
import { isWebAddress } from '@widgets/isWebAddress'
import { appendUtmParamsToExternalUrl } from './campaignParameters'

/** Web hosts whose profiles open in an app of their own, with what that app's address begins with. */
const socialApps: Record<string, string> = {
  'instagram.com': 'instagram://user?username=',
  'youtube.com': 'vnd.youtube://',
  'x.com': 'x://user?screen_name=',
}

/** Checks nothing: gives the address inside the network's app for a link to one of its profiles, and any other address as it is. */
export function checkIfWebOrSocial(address: string): string {
  if (!URL.canParse(address)) return address
  const { hostname, pathname } = new URL(address)
  const host = hostname.replace('www.', '')
  return Object.hasOwn(socialApps, host) ? socialApps[host] + pathname.replace(/^\/|\/$/g, '') : address
}

/** Throws when the address does not parse. */
export async function inAppBrowserOpenLink(address: string): Promise<void> {
  const page = appendUtmParamsToExternalUrl(address, 'InAppBrowser')
  if (await openBrowser(page, Colours.colourExternalWebviewHeaderBackground)) return
  if (await canOpen(page)) await openExternal(page)
}

/** The way out of the app for any address: a social network's app, the browser over ours, or whatever the system has for it. Never fails. */
export async function openUrl(address: string): Promise<void> {
  try {
    const target = checkIfWebOrSocial(address)
    if (!isWebAddress(target) && (await openExternal(target))) return
    if (isWebAddress(address)) await inAppBrowserOpenLink(address)
  } catch {
    // the error quotes the address, which may carry a secret
    console.error('A web address does not parse, so nothing opened')
  }
}
