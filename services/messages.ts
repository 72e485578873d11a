/*
 * Serves messages and coupons to guests with a session. Both message routes give the same answer.
 */
import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { messages as allMessages, coupons } from './data/messages'
import { requireSession } from './guest'

export const messages = new Hono()
  .get('/rest/message/all', requireSession, (c) => c.json(allMessages(baseUrls(c))))
  .get('/v1/user-messages/me/messages', requireSession, (c) => c.json(allMessages(baseUrls(c))))
  .get('/v1/user-coupons/venues/:venueId/coupons/:couponId', requireSession, (c) => {
    const { venueId, couponId } = c.req.param()
    const coupon = coupons.find(({ id }) => id === couponId)
    // The coupon is found by its id alone. The venue is copied from the path, and the fields after
    // the spread replace those of the record.
    return coupon ? c.json({ ...coupon, venueId, status: 'ACTIVE', usage: 'SINGLE_USE' }) : c.notFound()
  })
