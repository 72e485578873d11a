import { canReceiveToken } from '@core/state/session/canReceiveToken'

/** `statusUrl` already has a query. Over plain http the page is not told who the guest is: others could read it on the way. */
export function buildMountainStatusURL(statusUrl: string, accessToken?: string, selected?: string): string {
  const token = accessToken && canReceiveToken(statusUrl) ? `&access_token=${accessToken}` : ''
  return `${statusUrl}${token}${selected ? `&selected=${selected}` : ''}`
}
