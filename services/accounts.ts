/*
 * Keeps the accounts in memory and serves a guest's own account over HTTP. Reading and editing
 * pass through a session check and then an account lookup, and work on the very object in the
 * list, so later lookups see an edit. Deletion is registered ahead of that chain and identifies
 * the guest by a token header instead.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { basicAuth } from 'hono/basic-auth'
import { createMiddleware } from 'hono/factory'
import { accounts as preparedAccounts } from './data/accounts'
import { guestIdOfToken, requireSession } from './guest'
import { identityPassword, identityUsername } from './settings'

type Account = { id: string; email: string; firstName?: string; lastName?: string; phoneNumber?: string }

const accounts: Account[] = [...preparedAccounts]

export const accountWithId = (id: string) => accounts.find((account) => account.id === id)

/** Returns the account with this e-mail address, and creates it if there is none. */
export function accountFor(email: string) {
  const existing = accounts.find((account) => account.email === email)
  if (existing) return existing
  const created = { id: randomUUID(), email }
  accounts.push(created)
  return created
}

/**
 * Reads `guestId` from the context, so it must run after `requireSession`.
 */
const requireAccount = createMiddleware<{ Variables: { guestId: string; account: Account } }>(async (c, next) => {
  const account = accountWithId(c.var.guestId)
  if (!account) return c.json({ message: 'This guest has no account' }, 403)
  c.set('account', account)
  await next()
})

const profileOf = ({ firstName, lastName, email, phoneNumber }: Account) =>
  Object.fromEntries(Object.entries({ firstName, lastName, email, phoneNumber }).map(([field, value]) => [field, { value }]))

export const ownAccount = new Hono()
  // the app authenticates itself with its own credentials, and sends the guest's access token in `x-token`
  .delete('/v2/accounts/me', basicAuth({ username: identityUsername, password: identityPassword }), async (c) => {
    const id = await guestIdOfToken(c.req.header('x-token')?.replace('Bearer ', ''))
    const index = accounts.findIndex((account) => account.id === id)
    // Without this check, an index of -1 would make `splice` remove the last account in the list.
    if (index < 0) return c.json({ message: 'This guest has no account' }, 403)
    accounts.splice(index, 1)
    return c.body(null, 204)
  })
  .use('/v2/accounts/me/*', requireSession, requireAccount)
  // in this reply, `accountId` is the e-mail address
  .get('/v2/accounts/me', (c) => c.json({ accountId: c.var.account.email, profile: profileOf(c.var.account) }))
  .put('/v2/accounts/me/profile', async (c) => {
    // Picks three fields, so that a body can't change the id or the e-mail address. A field that
    // is missing from the body becomes undefined and clears the stored value.
    const { firstName, lastName, phoneNumber } = await c.req.json<Account>()
    Object.assign(c.var.account, { firstName, lastName, phoneNumber })
    return c.body(null, 204)
  })
