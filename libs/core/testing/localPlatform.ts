/// <reference types="node" />
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import type { AppAuthConfig } from '@core/state/store/app'
import { browser } from '../../../services/browser'
import { localServer, type Request } from './localServer'
import { replies } from './replies'

/** The code of the platform's process. It sends its origin once it runs, and sets its clock to each time that it receives. */
const program = `
  const { now } = Date
  let offset = 0
  Date.now = () => now() + offset
  process.on('message', (time) => process.send((offset = time - now())))
  require('./services/platform').startPlatform(0).then(({ origin }) => process.send(origin))
`

/** The app's credentials: for signing guests in, and for deleting an account. */
const client = { clientId: 'zano_guest_app', clientSecret: 'local-platform-client' }
const identity = { identityUsername: 'zano_guest_app', identityPassword: 'local-platform-identity' }

const secretFields = ['access_token', 'refresh_token', 'id_token', 'code', 'code_verifier']

/**
 * Starts the local platform for all tests of a file. It has a process of its own, because its packages do not run inside Jest. A proxy in
 * front of it records the app's requests. Its clock follows the app's.
 */
export function localPlatform() {
  let process: ChildProcess
  let platformOrigin = ''
  let clockOffset = 0
  /** Requests as method, path and query, for tokens also with the grant type: "POST /oauth/token refresh_token". */
  const recorded: string[] = []
  /** The client secret, and all tokens and codes that were sent or received. */
  const secrets = new Set([client.clientSecret])
  const requestsWithoutReply = new Set<string>()

  let clockSync: Promise<unknown> | undefined
  function syncClock() {
    const offset = Date.now() - jest.getRealSystemTime()
    if (Math.abs(offset - clockOffset) >= 1000) {
      clockOffset = offset
      process.send(Date.now())
      clockSync = once(process, 'message')
    }
    return clockSync
  }

  const recordSecrets = (fields: Record<string, unknown>) => {
    for (const field of secretFields) if (typeof fields[field] === 'string') secrets.add(fields[field])
  }

  // tracked here, because `clock.pass` does not wait for replies of `localServer`: a test may delay those on purpose
  const proxy = localServer((request) => replies.trackPending(forward(request)))
  async function forward({ method, url, headers, bytes }: Request) {
    const form = String(bytes)
    const fields = Object.fromEntries(new URLSearchParams(form))
    const request = [method, url, fields.grant_type?.split(':').at(-1)].filter(Boolean).join(' ')
    recorded.push(request)
    recordSecrets(fields)
    await syncClock()

    const { authorization = '', 'content-type': type = '' } = headers
    const otherHeaders = { 'Client-Id': String(headers['client-id'] ?? ''), 'X-Token': String(headers['x-token'] ?? '') }
    const options = {
      method,
      headers: { Authorization: authorization, 'Content-Type': type, ...otherHeaders },
      body: form || undefined,
    }
    const reply = await fetch(platformOrigin + url, options).catch(() => Response.error())
    if (reply.type === 'error') return reply
    const body = (await reply.text()).replaceAll(platformOrigin, proxy.origin)
    if (body.startsWith('{')) recordSecrets(JSON.parse(body))
    if (requestsWithoutReply.delete(request)) return Response.error()
    return new Response(body || null, { status: reply.status, headers: { 'Content-Type': 'application/json' } })
  }

  const postFault = (path: string, answer: string) => fetch(`${platformOrigin}/faults`, post({ path, answer }))

  beforeAll(async () => {
    process = spawn(globalThis.process.execPath, ['--import', 'tsx', '-e', program], {
      cwd: join(__dirname, '../../..'),
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    })
    const [origin] = await once(process, 'message')
    if (!origin) throw new Error('The local platform did not start')
    platformOrigin = origin
  })
  beforeEach(async () => {
    recorded.length = 0
    await postFault('/', 'normal')
  })
  afterAll(async () => {
    process.kill()
    await once(process, 'exit')
  })

  return {
    /** The configuration of an app that uses this platform. */
    get config() {
      const auth: AppAuthConfig = {
        ...client,
        redirectUri: 'vidarividadedo://login',
        logoutRedirectUri: '',
        scopeList: ['openid', 'service.all'],
        discoveryUrl: proxy.origin,
        deleteAccountUrl: '/v2/accounts/me',
      }
      return { baseUrl: proxy.origin, cmsBaseURL: `${proxy.origin}/cms`, auth, ...identity }
    },
    requests: recorded,
    secrets,
    /** Sets the reply to all requests under a path for the rest of the test: a key of `responses` in `services/faults.ts`. */
    setReplies: postFault,
    /** The platform processes the next such request (written as in `requests`), but the app does not get its reply. */
    dropReplyTo: (request: string) => void requestsWithoutReply.add(request),
    /** Signs in on the page that the app has opened, and returns the authorisation code for the app. */
    async signIn(page: string, email: string) {
      await syncClock()
      return signInOn(page.replace(proxy.origin, platformOrigin), email)
    },
  }
}

/** Sends the form as text: `fetch` does not recognise the `URLSearchParams` of the test environment. */
const post = (fields: Record<string, string>) => ({
  method: 'POST',
  body: new URLSearchParams(fields).toString(),
  headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
})

async function signInOn(page: string, email: string): Promise<string> {
  const open = browser()
  const form = await open(page)
  const redirected = await open(form.url, { email })
  const code = new URL(redirected.url).searchParams.get('code')
  if (!code) throw new Error(`The sign-in page redirected without a code to ${redirected.url}`)
  return code
}
