import { mayTakeToken } from '@core/state/session/mayTakeToken'

/** `statusUrl` already has a query. Over plain http the page is not told who the guest is: others could read it on the way. */
export function buildMountainStatusURL(statusUrl: string, accessToken?: string, selected?: string): string {
  const token = accessToken && mayTakeToken(statusUrl) ? `&access_token=${accessToken}` : ''
  return `${statusUrl}${token}${selected ? `&selected=${selected}` : ''}`
}
