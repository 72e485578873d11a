import { type Context, Hono, type MiddlewareHandler } from 'hono'
import { html } from 'hono/html'
import { type Cart, cartInShop, pay } from './carts'
import { shopProducts } from './data/store'
import { page } from './page'

/** Renders a page in the colours of the venue from which the guest came: links to the shop contain its id. */
const renderPage = (c: Context, title: string, content: Parameters<typeof page>[1], status: 200 | 404 = 200) =>
  c.html(page(title, content, c.req.query('venueId')), status)

/** Returns the unpaid cart whose id and key are in the URL. Browsers send no cookies to a shop that is embedded in the app. */
function findUnpaidCart(c: Context): Cart | undefined {
  const { cart_id = '', cart_key = '' } = c.req.query()
  const cart = cartInShop(cart_id, cart_key)
  return cart?.order ? undefined : cart
}

/** Adds the query of the current URL, which contains the cart and the venue. */
const withQuery = (c: Context, path: string) => path + new URL(c.req.url).search

const renderCartNotFound = (c: Context) =>
  renderPage(c, 'Your cart is not here', 'It was paid for, or this page was not opened from the app. There the store has it.', 404)

const formatPrice = (amount: number) => `€ ${amount}`

const shop = new Hono()
  .get('/checkout', (c) => {
    const cart = findUnpaidCart(c)
    if (!cart) return renderCartNotFound(c)
    const lines = Object.entries(cart.lines).flatMap(([name, count]) => (shopProducts[name] ? [{ ...shopProducts[name], count }] : []))
    if (!lines.length) return renderPage(c, 'Your cart', 'There is nothing in it yet.')
    const sum = lines.reduce((total, line) => total + line.count * line.price, 0)
    return renderPage(
      c,
      'Your cart',
      html`${lines.map((line) => html`<p><b>${line.count} × ${line.title}</b><small>${formatPrice(line.count * line.price)}</small></p>`)}
        <form method="post" action="${withQuery(c, '/pay')}"><button class="main">Pay ${formatPrice(sum)}</button></form>`,
    )
  })
  .post('/pay', (c) => {
    const cart = findUnpaidCart(c)
    if (!cart) return renderCartNotFound(c)
    const { oToken, cToken } = pay(cart)
    return c.redirect(`/order/${oToken}/${cToken}?venueId=${encodeURIComponent(cart.venueId ?? '')}`, 303)
  })
  .get('/order/:oToken/:cToken', (c) => renderPage(c, 'Thank you', 'Your tickets are in the app, under your profile.'))
  .get('/:product', (c) => {
    const product = shopProducts[c.req.param('product')]
    if (!product) return c.notFound()
    return renderPage(
      c,
      product.title,
      html`<p>${product.body}<small>${formatPrice(product.price)}</small></p>
        <form method="post" action="${withQuery(c, c.req.path)}">
          <label for="count">How many?</label>
          <input id="count" name="count" type="number" min="1" max="20" value="1" required />
          <button class="main">Add to cart</button>
        </form>`,
    )
  })
  .post('/:product', async (c) => {
    const name = c.req.param('product')
    const cart = findUnpaidCart(c)
    if (!cart || !shopProducts[name]) return renderCartNotFound(c)
    const count = Number((await c.req.parseBody<{ count: string }>()).count)
    if (!Number.isInteger(count) || count < 1 || count > 20) return c.text('Choose between 1 and 20', 400)
    cart.lines[name] = (cart.lines[name] ?? 0) + count
    cart.venueId = c.req.query('venueId')
    return c.redirect(withQuery(c, '/checkout'), 303)
  })

/** The ticket shop, which the store in the app links to. The real one is a third party with its own host, so this one has a host name too. */
export const shopPages: MiddlewareHandler = async (c, next) =>
  new URL(c.req.url).hostname === 'store.localhost' ? shop.fetch(c.req.raw) : next()
