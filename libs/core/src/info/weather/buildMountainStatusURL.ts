import { canReceiveToken } from '@core/state/session/canReceiveToken'

/** `statusUrl` must already have a query. Omits the access token if the URL is not secure. */
export function buildMountainStatusURL(statusUrl: string, accessToken?: string, selected?: string): string {
  const token = accessToken && canReceiveToken(statusUrl) ? `&access_token=${accessToken}` : ''
  return `${statusUrl}${token}${selected ? `&selected=${selected}` : ''}`
}
