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

/** Converts the web URL of a social profile to a link into the network's app. Returns any other URL unchanged. */
export function checkIfWebOrSocial(url: string): string {
  if (!URL.canParse(url)) return url
  const { hostname, pathname } = new URL(url)
  const host = hostname.replace('www.', '')
  return Object.hasOwn(socialApps, host) ? socialApps[host] + pathname.replace(/^\/|\/$/g, '') : url
}

/** Opens the web page in the in-app browser, or else in the phone's browser. Throws if the URL is invalid. */
export async function inAppBrowserOpenLink(url: string): Promise<void> {
  const page = appendUtmParamsToExternalUrl(url, 'InAppBrowser')
  if (await openBrowser(page, Colours.colourExternalWebviewHeaderBackground)) return
  if (await canOpen(page)) await openExternal(page)
}

/**
 * Opens any URL: social profiles in the network's app, web pages in the in-app browser, others in the app that handles them. Never
 * throws.
 */
export async function openUrl(url: string): Promise<void> {
  try {
    const target = checkIfWebOrSocial(url)
    if (!isWebUrl(target) && (await openExternal(target))) return
    if (isWebUrl(url)) await inAppBrowserOpenLink(url)
  } catch {
    // do not log the error: it contains the URL, which may include a secret
    console.error('Cannot open an invalid web address')
  }
}
