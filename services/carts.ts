import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { requireSession } from './guest'

/** The two tokens, for the order and the customer, give access to the order. The shop's last page has them in its URL. */
type Order = { id: string; oToken: string; cToken: string }

export type Cart = {
  id: string
  /** gives access to the cart in the shop, which has no guest sessions */
  key: string
  guestId: string
  /** number of items by product, with the keys of `shopProducts` */
  lines: Record<string, number>
  /** the venue whose store the last item was added from */
  venueId?: string
  /** set when the cart is paid */
  order?: Order
}

const cartsById = new Map<string, Cart>()
let nextOrderNumber = 10240

const itemQuantityOf = ({ lines }: Cart) => Object.values(lines).reduce((sum, count) => sum + count, 0)

export function cartInShop(id: string, key: string) {
  const cart = cartsById.get(id)
  return cart?.key === key ? cart : undefined
}

export function pay(cart: Cart): Order {
  cart.order ??= { id: `A${nextOrderNumber++}`, oToken: randomUUID(), cToken: randomUUID() }
  return cart.order
}

/** The paid orders of a guest. */
export const purchasesOf = (guestId: string) =>
  [...cartsById.values()].flatMap(({ guestId: buyerId, order, lines }) => (buyerId === guestId && order ? [{ order, lines }] : []))

/** Moves an anonymous guest's purchases to the account that they sign in to. */
export function transferPurchases(fromId: string, toId: string) {
  for (const cart of cartsById.values()) if (cart.guestId === fromId && cart.order) cart.guestId = toId
}

/** The shop sends this with status 500. */
const alreadyPaidError = { meta: { code: 408, message: 'Cart is already purchased' } }

export const carts = new Hono()
  .post('/zuvi/v1/cart', requireSession, (c) => {
    const cart = { id: `cart-${randomUUID()}`, key: randomUUID(), guestId: c.var.guestId, lines: {} }
    cartsById.set(cart.id, cart)
    return c.json({ id: cart.id, itemQuantity: 0 })
  })
  // `part` is "checkout-url", or missing for the cart itself
  .get('/zuvi/v1/cart/:id/:part?', requireSession, (c) => {
    const cart = cartsById.get(c.req.param('id'))
    if (!cart) return c.json({ message: 'Cart not found' }, 404)
    if (cart.order) return c.json(alreadyPaidError, 500)
    if (!c.req.param('part')) return c.json({ id: cart.id, itemQuantity: itemQuantityOf(cart) })
    const query = new URLSearchParams({ session_id: randomUUID(), cart_id: cart.id, cart_key: cart.key, venueId: cart.venueId ?? '' })
    return c.json({ url: `${baseUrls(c).shop}/checkout?${query}` })
  })
  .get('/zuvi/v1/order/:oToken/:cToken', requireSession, (c) => {
    const { oToken, cToken } = c.req.param()
    const cart = [...cartsById.values()].find(({ order }) => order?.oToken === oToken && order.cToken === cToken)
    if (!cart) return c.json({ message: 'Order not found' }, 404)
    return c.json({
      id: cart.order?.id,
      status: 'PAID',
      items: Object.keys(cart.lines),
      ticketUrl: `${baseUrls(c).platform}/pages/tickets`,
    })
  })
