import { openExternal } from '@device/external'

/** Opens a URL outside the app. Call it directly in the press handler, or browsers block it. */
export async function openLink(url: string, failureMessage: string) {
  if (!(await openExternal(url))) console.warn(failureMessage, url)
}
