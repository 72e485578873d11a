import { clientId, clientSecret } from './settings'

/** For tests: what a guest who has just arrived sends as `Authorization`. */
export async function newGuest(platform: string) {
  const response = await fetch(`${platform}/oauth/token`, {
    method: 'POST',
    body: new URLSearchParams({
      grant_type: 'urn:halvo:oauth2:grant-type:anonymous',
      client_id: clientId,
      client_secret: clientSecret,
    }),
  })
  return `Bearer ${(await response.json()).access_token}`
}
