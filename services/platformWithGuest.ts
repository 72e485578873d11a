import { after, before } from 'node:test'
import { startPlatform } from './platform'
import { clientId, clientSecret } from './settings'

/** Starts a platform for the tests of a file, and returns its origin and the headers of a new guest. */
export function platformWithGuest() {
  let platform: Awaited<ReturnType<typeof startPlatform>>
  let Authorization: string
  before(async () => {
    platform = await startPlatform(0)
    Authorization = await newGuest(platform.origin)
  })
  after(() => platform.stop())
  return {
    get origin() {
      return platform.origin
    },
    get guestHeaders() {
      return { Authorization }
    },
  }
}

async function newGuest(platform: string) {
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
