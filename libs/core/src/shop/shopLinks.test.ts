import { applyOrqSessionParams, applyStoreCartCheckoutParams, getStoreCartOrderTokensFromUrl, isZuviStoreLink } from './shopLinks'

const checkout = 'https://zano.eu.shop.example/checkout?session_id=s&cart_id=c&cart_key='

test.each([
  ['https://shop.example/day?cart_id=old&cart_key=k#top', 'https://shop.example/day?cart_id=c&cart_key=k&session_id=s#top'],
  // the shop has two hosts, and only that of the checkout has the cart
  ['http://zano.shop.example/day', 'https://zano.eu.shop.example/day?session_id=s&cart_id=c'],
  ['https://zano.example/day', 'https://zano.example/day?session_id=s&cart_id=c'],
  // others could read the key on an insecure connection
  ['http://other.shop.example/day', 'http://other.shop.example/day'],
  ['no URL', checkout],
])('adds the cart to %s only if the connection is secure', (page, url) => {
  expect(applyStoreCartCheckoutParams(page, checkout)).toBe(url)
})

test.each([
  ['https://zano.shop.example/?orq_session=old', 'https://zano.shop.example/?orq_session=token&orq_in_app=true'],
  // others could read the token on an insecure connection
  ['http://zano.shop.example/', 'http://zano.shop.example/?orq_in_app=true'],
  ['https://shop.example.org/', 'https://shop.example.org/'],
  ['https://notshop.example/', 'https://notshop.example/'],
  ['shop.example', 'shop.example'],
])('passes the session to %s only if it is a secure page of the shop', (page, url) => {
  expect(applyOrqSessionParams(page, 'token')).toBe(url)
  expect(isZuviStoreLink(page)).toBe(url !== page)
})

test.each([
  ['?otoken=o&customerToken=c', { oToken: 'o', cToken: 'c' }],
  ['en/ORDER/o%20/c/done?oToken=x', { oToken: 'o ', cToken: 'c' }],
  ['order/%/c', undefined],
  ['order/o', undefined],
])('reads the order tokens from %s', (path, tokens) => {
  expect(getStoreCartOrderTokensFromUrl(`https://shop.example/${path}`)).toEqual(tokens)
})
