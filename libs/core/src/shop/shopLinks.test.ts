import { applyOrqSessionParams, applyStoreCartCheckoutParams, getStoreCartOrderTokensFromUrl, isZuviStoreLink } from './shopLinks'

const checkout = 'https://zano.eu.shop.example/checkout?session_id=s&cart_id=c&cart_key='

describe('when adding the cart to a page', () => {
  test.each([
    [
      'replaces an older cart, but keeps its key if the checkout has none',
      'https://shop.example/day?cart_id=old&cart_key=k#top',
      'https://shop.example/day?cart_id=c&cart_key=k&session_id=s#top',
    ],
    [
      'changes the host to that of the checkout, because other hosts of the shop do not have the cart',
      'http://zano.shop.example/day',
      'https://zano.eu.shop.example/day?session_id=s&cart_id=c',
    ],
    ['accepts any secure page', 'https://zano.example/day', 'https://zano.example/day?session_id=s&cart_id=c'],
    ['does not send the cart over an insecure connection', 'http://other.shop.example/day', 'http://other.shop.example/day'],
    ['returns the checkout if the URL of the page is invalid', 'no URL', checkout],
  ])('%s', (_, page, url) => {
    expect(applyStoreCartCheckoutParams(page, checkout)).toBe(url)
  })
})

test.each([
  [
    'replaces an older session',
    'https://zano.shop.example/?orq_session=old',
    'https://zano.shop.example/?orq_session=token&orq_in_app=true',
  ],
  ['does not send the session over an insecure connection', 'http://zano.shop.example/', 'http://zano.shop.example/?orq_in_app=true'],
])('in a page of the shop, %s', (_, page, url) => {
  expect(applyOrqSessionParams(page, 'token')).toBe(url)
  expect(isZuviStoreLink(page)).toBe(true)
})

test.each(['https://shop.example.org/', 'https://notshop.example/', 'shop.example'])(
  'does not pass the session to %s, which is no page of the shop',
  (page) => {
    expect(applyOrqSessionParams(page, 'token')).toBe(page)
    expect(isZuviStoreLink(page)).toBe(false)
  },
)

test.each([
  ['?otoken=o&customerToken=c', { oToken: 'o', cToken: 'c' }],
  ['en/ORDER/o%20/c/done?oToken=x', { oToken: 'o ', cToken: 'c' }],
])('reads the order tokens from the path or query "%s"', (path, tokens) => {
  expect(getStoreCartOrderTokensFromUrl(`https://shop.example/${path}`)).toEqual(tokens)
})

test.each(['order/%/c', 'order/o'])('finds no order tokens in the path "%s"', (path) => {
  expect(getStoreCartOrderTokensFromUrl(`https://shop.example/${path}`)).toBeUndefined()
})
