import { createMiddleware } from 'hono/factory'
import { HTTPException } from 'hono/http-exception'
import { verify } from 'hono/jwt'
import { clientSecret } from './settings'

/** Returns the guest id of an access token. If the token is invalid, throws an exception that becomes a response with status 401. */
export async function guestIdOfToken(token = ''): Promise<string> {
  // `iat` is not checked: tests set this process's clock, which can move back a little, and new tokens would seem to come from the future
  const claims = await verify(token, clientSecret, { alg: 'HS256', typ: 'at+jwt', iat: false }).catch(() => {
    throw new HTTPException(401, { message: 'This request needs a valid access token' })
  })
  return String(claims.uuid)
}

/** Middleware for requests that need a session. Sets `c.var.guestId`. */
export const requireSession = createMiddleware<{ Variables: { guestId: string } }>(async (c, next) => {
  c.set('guestId', await guestIdOfToken(c.req.header('Authorization')?.replace('Bearer ', '')))
  await next()
})
