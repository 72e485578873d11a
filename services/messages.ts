import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { messages as allMessages, coupons } from './data/messages'
import { guest } from './guest'

export const messages = new Hono()
  .get('/rest/message/all', guest, (c) => c.json(allMessages(baseUrls(c))))
  .get('/v1/user-messages/me/messages', guest, (c) => c.json(allMessages(baseUrls(c))))
  .get('/v1/user-coupons/venues/:venueId/coupons/:couponId', guest, (c) => {
    const { venueId, couponId } = c.req.param()
    const coupon = coupons.find(({ id }) => id === couponId)
    return coupon ? c.json({ ...coupon, venueId, status: 'ACTIVE', usage: 'SINGLE_USE' }) : c.notFound()
  })
