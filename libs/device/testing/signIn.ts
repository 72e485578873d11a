import type { Client, PreparedSignIn, Provider, SignInRequest, SignInResult, Tokens } from '../src/signIn'
import { phone } from './phone'

// these send real requests: tests run against the local identity service
export { discover, exchangeCode, refreshTokens, revokeToken } from '../src/tokens'
export type { Client, PreparedSignIn, Provider, SignInRequest, SignInResult, Tokens }

// a fixed PKCE pair, so that a test can get a code for it from the identity service
const codeVerifier = 'dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk'
const codeChallenge = 'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM'

export async function prepareSignIn(provider: Provider, request: SignInRequest): Promise<PreparedSignIn> {
  const page = new URLSearchParams({
    ...request.extraParams,
    ...(request.prompt && { prompt: request.prompt }),
    response_type: 'code',
    client_id: request.clientId,
    redirect_uri: request.redirectUri,
    scope: request.scopes.join(' '),
    state: 'state',
    code_challenge: codeChallenge,
    code_challenge_method: 'S256',
  })

  async function prompt(): Promise<SignInResult> {
    phone.signInPage = `${provider.authorizationEndpoint}?${page}`
    const answer = await phone.signInAnswer()
    if (answer.type !== 'success') return answer
    return { ...answer, url: `${request.redirectUri}?code=${answer.code}&state=state` }
  }

  return { codeVerifier, prompt }
}

export const finishSignIn = () => false
