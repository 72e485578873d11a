import { generateKeyPairSync, randomUUID } from 'node:crypto'
import type { HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { Hono } from 'hono'
import Provider, { interactionPolicy, type Koa } from 'oidc-provider'
import { accountWithId, ownAccount } from './accounts'
import { page } from './page'
import { sessionStore } from './sessionStore'
import { clientId, clientSecret } from './settings'
import { signInPage } from './signIn'

const anonymousGrant = 'urn:halvo:oauth2:grant-type:anonymous'
const scope = 'anonymous openid service.all'
const minuteSeconds = 60
const monthSeconds = 30 * 24 * 60 * minuteSeconds

/** The audience of access tokens. */
const audience = 'urn:local-platform:services'
/** Access tokens are signed with the client secret, so that they stay valid when the local platform restarts. */
const accessTokenSettings = {
  scope,
  accessTokenFormat: 'jwt',
  jwt: { sign: { alg: 'HS256', key: Buffer.from(clientSecret) } },
}

const client = {
  client_id: clientId,
  client_secret: clientSecret,
  // for native apps the provider ignores ports, so the last two match both this server and the development server
  application_type: 'native',
  redirect_uris: ['vidarividadedo://login', 'http://127.0.0.1/signed-in', 'http://localhost/signed-in'],
  grant_types: ['authorization_code', 'refresh_token', anonymousGrant],
  id_token_signed_response_alg: 'ES256',
}

const routes = {
  authorization: '/oauth/authorize',
  token: '/oauth/token',
  revocation: '/oauth/revoke',
  end_session: '/oauth/logout',
  jwks: '/oauth/keys',
}

const features = {
  devInteractions: { enabled: false },
  userinfo: { enabled: false },
  pushedAuthorizationRequests: { enabled: false },
  revocation: { enabled: true, allowedPolicy: () => true },
  resourceIndicators: { defaultResource: () => audience, getResourceServerInfo: () => accessTokenSettings },
}

const lifetimes = {
  AccessToken: 15 * minuteSeconds,
  AuthorizationCode: minuteSeconds,
  Grant: monthSeconds,
  IdToken: 15 * minuteSeconds,
  Interaction: 60 * minuteSeconds,
  RefreshToken: monthSeconds,
  Session: minuteSeconds,
}

const interactionsWithoutConsent = interactionPolicy.base()
interactionsWithoutConsent.remove('consent')

const account = (id: string) => ({ accountId: id, claims: () => ({ sub: id, email: accountWithId(id)?.email }) })

const claims = (id: string) => ({ uuid: id, ...(accountWithId(id) ? { amr: ['pwd'] } : { authorities: ['ANONYMOUS'] }) })

async function createGrant(provider: Provider, accountId: string) {
  const grant = new provider.Grant({ accountId, clientId })
  grant.addOIDCScope('openid')
  grant.addResourceScope(audience, scope)
  await grant.save()
  return grant
}

async function openAnonymousSession(provider: Provider, client: object) {
  const accountId = randomUUID()
  const { jti: grantId } = await createGrant(provider, accountId)
  const session = { accountId, client, grantId, gty: 'anonymous', scope }
  const accessToken = new provider.AccessToken({ ...session, resourceServer: new provider.ResourceServer(audience, accessTokenSettings) })
  const refreshToken = new provider.RefreshToken({ ...session, resource: audience })
  return {
    access_token: await accessToken.save(),
    refresh_token: await refreshToken.save(),
    token_type: 'Bearer',
    expires_in: accessToken.expiration,
    scope,
  }
}

function createProvider(issuer: string) {
  const provider: Provider = new Provider(issuer, {
    adapter: sessionStore(),
    clients: [client],
    jwks: { keys: [generateKeyPairSync('ec', { namedCurve: 'P-256' }).privateKey.export({ format: 'jwk' })] },
    cookies: { keys: [randomUUID()] },
    routes,
    features,
    ttl: lifetimes,
    claims: { openid: ['sub', 'email'] },
    conformIdTokenClaims: false,
    extraParams: ['hlv_flow', 'hlv_anonymous_token'],
    pkce: { required: () => true },
    clientBasedCORS: () => true,
    issueRefreshToken: () => true,
    rotateRefreshToken: () => true,
    expiresWithSession: () => false,
    interactions: { policy: interactionsWithoutConsent, url: (_: unknown, { uid }: { uid: string }) => `/oauth/sign-in/${uid}` },
    // there is no consent page, which would normally create the grant
    loadExistingGrant: ({ oidc }: Koa) => createGrant(provider, oidc.session.accountId),
    findAccount: (_: unknown, id: string) => account(id),
    extraTokenClaims: (_: unknown, { accountId }: { accountId: string }) => claims(accountId),
    renderError(ctx: Koa, { error_description = 'Go back to the app and try again.' }) {
      ctx.type = 'html'
      ctx.body = String(page('That did not work', error_description))
    },
  })

  provider.registerGrantType(
    anonymousGrant,
    async (ctx) => {
      ctx.body = await openAnonymousSession(provider, ctx.oidc.client)
    },
    ['scope'],
  )
  // the platform adds the times of issue and expiry to its token responses; the app reads `iat`
  provider.on('grant.success', ({ body }) => {
    const iat = Math.floor(Date.now() / 1000)
    Object.assign(body, { iat, exp: iat + Number(body.expires_in) })
  })
  provider.on('server_error', (_, error) => console.error(error))
  return provider
}

export function identity(issuer: string) {
  const provider = createProvider(issuer)
  const handleRequest = provider.callback()

  return new Hono<{ Bindings: HttpBindings }>()
    .route('/', ownAccount)
    .route('/oauth/sign-in', signInPage(provider))
    .on(['GET', 'POST'], ['/.well-known/openid-configuration', '/oauth/*'], async (c) => {
      await handleRequest(c.env.incoming, c.env.outgoing)
      return RESPONSE_ALREADY_SENT
    })
}
