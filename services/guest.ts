import { createMiddleware } from 'hono/factory'
import { HTTPException } from 'hono/http-exception'
import { verify } from 'hono/jwt'
import { clientSecret } from './settings'

/** For requests that need a session. The handler after it finds the guest's id in `c.var.guestId`. */
export const guest = createMiddleware<{ Variables: { guestId: string } }>(async (c, next) => {
  const token = c.req.header('Authorization')?.replace('Bearer ', '') ?? ''
  const claims = await verify(token, clientSecret, { alg: 'HS256', typ: 'at+jwt' }).catch(() => {
    throw new HTTPException(401, { message: 'This request needs an access token that is still good' })
  })
  c.set('guestId', String(claims.uuid))
  await next()
})
