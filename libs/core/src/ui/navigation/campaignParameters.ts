/** The venue that outside pages count our guests under. */
export const DEFAULT_UTM_SOURCE_VENUE_ID = 'ORQ_VKL'

/** Tells a web page where its visitor comes from, unless the address says so already. Throws when the address does not parse. */
export function appendUtmParamsToExternalUrl(address: string, medium: 'InAppBrowser' | 'Webview'): string {
  const url = new URL(address)
  const parameters = { utm_source: `${DEFAULT_UTM_SOURCE_VENUE_ID}_mobileApp`, utm_medium: medium }
  for (const [name, value] of Object.entries(parameters)) {
    if (!url.searchParams.has(name)) url.searchParams.append(name, value)
  }
  return url.href
}
