/**
 * Throws if a response is a web page. Captive portals and maintenance pages reply to every request with one. Taken for a real response, it
 * could delete the guest's data, or report success for a request that never arrived.
 */
export function rejectHtmlPage(text: string) {
  if (text.trimStart().startsWith('<')) throw new Error('Received an HTML page instead of a response')
}
