import type { HttpBindings } from '@hono/node-server'
import { Hono } from 'hono'
import { html } from 'hono/html'
import type Provider from 'oidc-provider'
import { accountFor } from './accounts'
import { transferPurchases } from './carts'
import { accounts } from './data/accounts'
import { guestIdOfToken } from './guest'
import { page } from './page'
import { transferPasses } from './queueGuests'

const accountButtons = accounts.map(
  ({ email, about }) => html`<form method="post"><button name="email" value="${email}">${email}<small>${about}</small></button></form>`,
)

const emailForm = html`<form method="post">
  <label for="email">Your e-mail address</label>
  <input id="email" name="email" type="email" autocomplete="email" required />
  <button class="main">Continue</button>
</form>`

const signIn = page(
  'Sign in',
  html`<p>Pick an account. This is the local platform, it asks for no password.</p>
    ${accountButtons}
    <p>Or type an address; a new one opens a new account.</p>
    ${emailForm}`,
)

const signUp = page('Create your account', html`<p>This is the local platform: it sends no mail and asks for no password.</p>${emailForm}`)

export const signInPage = (provider: Provider) =>
  new Hono<{ Bindings: HttpBindings }>()
    .get('/:uid', async (c) => {
      const { params } = await provider.interactionDetails(c.env.incoming, c.env.outgoing)
      return c.html(params.hlv_flow === 'registration' ? signUp : signIn)
    })
    .post('/:uid', async (c) => {
      const { email } = await c.req.parseBody()
      if (typeof email !== 'string' || !email.includes('@')) return c.text('An e-mail address is missing', 400)
      const login = { accountId: accountFor(email.trim().toLowerCase()).id }
      const { params } = await provider.interactionDetails(c.env.incoming, c.env.outgoing)
      const anonymousId = await guestIdOfToken(String(params.hlv_anonymous_token)).catch(() => null)
      if (anonymousId) {
        transferPurchases(anonymousId, login.accountId)
        transferPasses(anonymousId, login.accountId)
      }
      return c.redirect(await provider.interactionResult(c.env.incoming, c.env.outgoing, { login }), 303)
    })
    .onError((error, c) => {
      if (error.name !== 'SessionNotFound') throw error
      return c.html(page('This page has run out', 'Go back to the app and start again.'), 400)
    })
