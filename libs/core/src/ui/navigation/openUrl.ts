import { Colours } from '@core/brand/flatColours'
import { canOpen, openBrowser, openExternal } from '@device/external'
import { isWebUrl } from '@widgets/isWebUrl'
import { appendUtmParamsToExternalUrl } from './campaignParameters'

/** Hosts of social networks, with the start of a link to a profile in the network's app. */
const socialApps: Record<string, string> = {
  'instagram.com': 'instagram://user?username=',
  'youtube.com': 'vnd.youtube://',
  'x.com': 'x://user?screen_name=',
}

/**
 * Converts a URL of a social network to a link into its app, and returns other URLs unchanged. Takes every path for a profile and drops the
 * query, so links to single posts or videos do not work.
 */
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
 * Opens any URL: those of social networks in their apps, web pages in the in-app browser, others in the app that handles them. Never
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
