import { mayTakeToken } from '@core/state/session/mayTakeToken'

/** The address has a query of its own already. Over a line that others can read the page is not told who the guest is. */
export function buildMountainStatusURL(statusUrl: string, accessToken?: string, selected?: string): string {
  const token = accessToken && mayTakeToken(statusUrl) ? `&access_token=${accessToken}` : ''
  return `${statusUrl}${token}${selected ? `&selected=${selected}` : ''}`
}
