/** Web pages see this venue id as the source of their visitors. */
export const DEFAULT_UTM_SOURCE_VENUE_ID = 'ORQ_VKL'

/** Adds the UTM parameters that the URL lacks. Throws if the URL is invalid. */
export function appendUtmParamsToExternalUrl(url: string, medium: 'InAppBrowser' | 'Webview'): string {
  const parsed = new URL(url)
  const parameters = { utm_source: `${DEFAULT_UTM_SOURCE_VENUE_ID}_mobileApp`, utm_medium: medium }
  for (const [name, value] of Object.entries(parameters)) {
    if (!parsed.searchParams.has(name)) parsed.searchParams.append(name, value)
  }
  return parsed.href
}
