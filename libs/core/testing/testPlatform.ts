/// <reference types="node" />
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import type { AppAuthConfig } from '@core/state/store/app'
import { startTestServer } from './testServer'

const program = `
  const { now } = Date
  let ahead = 0
  Date.now = () => now() + ahead
  process.on('message', (ms) => process.send((ahead += ms)))
  require('./services/platform').startPlatform(0).then(({ origin }) => process.send(origin))
`

/** The app as the identity service knows it. */
export const testClient = { clientId: 'zano_guest_app', clientSecret: 'local-platform-client' }

const secretFields = ['access_token', 'refresh_token', 'id_token', 'code', 'code_verifier']

/**
 * The local platform, in a process of its own since its packages do not run inside of tests, behind a door that writes down what
 * the app asks for.
 */
export async function startTestPlatform() {
  const platform = spawn(process.execPath, ['--import', 'tsx', '-e', program], {
    cwd: join(__dirname, '../../..'),
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  })
  const [behind]: string[] = await once(platform, 'message')
  if (!behind) throw new Error('The local platform did not start')

  /** Method and path, and for a token request the kind of grant. */
  const asked: string[] = []
  /** Every token and code that has come by. */
  const secrets = new Set([testClient.clientSecret])
  const lost: string[] = []

  const note = (fields: Record<string, unknown>) => {
    for (const field of secretFields) if (typeof fields[field] === 'string') secrets.add(fields[field])
  }

  const door = await startTestServer(async (request, response) => {
    const form = (await request.toArray()).join('')
    const fields = Object.fromEntries(new URLSearchParams(form))
    const question = [request.method, request.url, fields.grant_type?.split(':').at(-1)].filter(Boolean).join(' ')
    asked.push(question)
    note(fields)

    const { authorization = '', 'content-type': type = '' } = request.headers
    const headers = { Authorization: authorization, 'Content-Type': type }
    const reply = await fetch(behind + request.url, { method: request.method, headers, body: form || undefined }).catch(() => null)
    if (!reply) return response.destroy()
    const body = (await reply.text()).replaceAll(behind, door.origin)
    if (body.startsWith('{')) note(JSON.parse(body))
    if (lost.includes(question)) {
      lost.splice(lost.indexOf(question), 1)
      return response.destroy()
    }
    response.writeHead(reply.status, { 'Content-Type': 'application/json' }).end(body)
  })

  const auth: AppAuthConfig = {
    ...testClient,
    redirectUri: 'vidarividadedo://login',
    logoutRedirectUri: '',
    scopeList: ['openid', 'service.all'],
    discoveryUrl: door.origin,
    deleteAccountUrl: '/v2/accounts/me',
  }

  return {
    origin: door.origin,
    /** The app's configuration for it. */
    settings: { features: ['LOGIN' as const], baseUrl: door.origin, auth },
    asked,
    secrets,
    /** The platform does what it is asked next, but its reply gets lost on the way. */
    loseReplyTo: (question: string) => lost.push(question),
    /** Makes it fail, as its page "/faults" does. */
    order: (path: string, answer: string) => fetch(`${behind}/faults`, post({ path, answer })),
    /** Time passes for the platform too. */
    async putClockForward(ms: number) {
      platform.send(ms)
      await once(platform, 'message')
    },
    /** Signs somebody in on the page that the app has opened, and gives the code that the app gets. */
    signIn: (page: string, email: string) => signInOn(page.replace(door.origin, behind), email),
    async stop() {
      await door.stop()
      platform.kill()
      await once(platform, 'exit')
    },
  }
}

/** The app's own form class is not the one that `fetch` knows here. */
const post = (fields: Record<string, string>) => ({
  method: 'POST',
  body: new URLSearchParams(fields).toString(),
  headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
})

async function signInOn(page: string, email: string): Promise<string> {
  const cookies = new Map<string, string>()

  /** Follows the platform's own redirects, and stops at the app's address. */
  async function open(url: string, form?: ReturnType<typeof post>): Promise<string> {
    const Cookie = [...cookies].map((pair) => pair.join('=')).join('; ')
    const response = await fetch(url, { ...form, headers: { ...form?.headers, Accept: 'text/html', Cookie }, redirect: 'manual' })
    for (const cookie of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^(.*?)=(.*?)(;|$)/.exec(cookie) ?? []
      cookies.set(name, value)
    }
    const next = response.headers.get('Location')
    if (!next) return url
    return /^(http|\/)/.test(next) ? open(new URL(next, url).href) : next
  }

  const back = await open(await open(page), post({ email }))
  const code = new URL(back).searchParams.get('code')
  if (!code) throw new Error(`The sign-in page led to ${back}`)
  return code
}
