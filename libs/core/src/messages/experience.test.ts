import { sessionFound, setToken } from '@core/state/session/authActions'
import { setHasOnboarded } from '@core/state/session/permissions'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import {
  fetchAllMessagesAsync,
  removeDuplicateExperienceMessages,
  removeExpiredMessages,
  selectFilteredUnreadCount,
  selectIsRedeemed,
  selectUnreadCount,
  selectVenueExperiencesSorted,
  selectVenueHomeScreenExperiences,
  setCouponRedeemed,
  setMessageIsRead,
} from './experience'
import { MessageTrackerAction, putMessageActionTracker, putMessageLinkTracker } from './messageReports'
import type { MessageData } from './messages'
import { getExpirationData, getFormattedPublishTime } from './messageTimes'

const at = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString()
const message = (id: string, fields: Partial<MessageData> = {}): MessageData => ({
  id,
  venueId: 'ZANO_CR',
  publishTimestamp: at(-1),
  ...fields,
})

let messages: unknown
/** Delayed coupon responses. Undefined while responses are not delayed. */
let delayed: (() => void)[] | undefined
const sendDelayed = () => {
  for (const respond of delayed ?? []) respond()
}
afterEach(() => {
  sendDelayed()
  delayed = undefined
})

/** The error status for coupon requests, if they should fail. */
let errorStatus: number | undefined

/** Returns `messages`, and for one venue any coupon except "gone". */
const platform = localServer(({ url }) => {
  if (url.startsWith('/rest/message')) return messages as object
  if (!url.includes('/venues/ZANO_CR/coupons/') || url.endsWith('gone')) return 404
  if (errorStatus) return errorStatus
  const coupon = { id: url.split('/').at(-1), barcode: { label: '', format: 'QR', data: 'X' } }
  return delayed ? new Promise((resolve) => delayed?.push(() => resolve(coupon))) : coupon
})

async function start() {
  const { store } = await startApp({ baseUrl: platform.origin, venue: 'ZANO_CR' })
  const fetchAll = async (all: unknown) => {
    messages = all
    return store.dispatch(fetchAllMessagesAsync())
  }
  return { store, fetchAll }
}

const ids = (messages: MessageData[]) => messages.map(({ id }) => id)

test('lists the valid messages of a venue, newest first, and counts the unread ones per venue and in total', async () => {
  const { store, fetchAll } = await start()
  await fetchAll([
    message('old', { publishTimestamp: at(-9) }),
    message('undated', { publishTimestamp: '' }),
    message('new', { type: 9 }),
    message('over', { expireTimestamp: at(-1) }),
    message('garbled', { publishTimestamp: 'soon' }),
    message('elsewhere', { venueId: 'ZANO_MV' }),
  ])
  store.dispatch(setMessageIsRead({ messageId: 'old' }))

  const state = store.getState()
  expect(ids(selectVenueExperiencesSorted(state))).toEqual(['new', 'old', 'undated'])
  expect(ids(selectVenueHomeScreenExperiences(state))).toEqual(['new'])
  // the total includes "garbled", although no list shows it
  expect([selectFilteredUnreadCount(state), selectUnreadCount(state)]).toEqual([2, 4])

  expect((await fetchAll({ error: 'no list' })).type).toBe('experience/getAll/rejected')
  expect(ids(selectVenueExperiencesSorted(store.getState()))).toHaveLength(3)
})

test('keeps the newest message of each campaign and every message without one, and removes expired messages', async () => {
  const { store, fetchAll } = await start()
  await fetchAll([
    message('older', { experienceId: 'x', publishTimestamp: at(-5) }),
    message('newer', { experienceId: 'x', publishTimestamp: at(-2) }),
    message('one'),
    message('two'),
    message('over', { expireTimestamp: at(-1) }),
  ])
  store.dispatch(removeDuplicateExperienceMessages())
  store.dispatch(removeExpiredMessages())
  expect(store.getState().experience.ids).toEqual(['newer', 'one', 'two'])
})

test('drops duplicates on arrival and keeps messages without a date, so that opening the inbox changes nothing', async () => {
  const { store, fetchAll } = await start()
  await fetchAll([
    message('older', { experienceId: 'x', publishTimestamp: at(-5) }),
    message('undated', { publishTimestamp: '' }),
    message('newer', { experienceId: 'x', publishTimestamp: at(-2) }),
    message('undated too', { experienceId: 'y', publishTimestamp: undefined }),
  ])
  const list = () => [ids(selectVenueExperiencesSorted(store.getState())), selectFilteredUnreadCount(store.getState())]
  expect(list()).toEqual([['newer', 'undated', 'undated too'], 3])
  store.dispatch(removeDuplicateExperienceMessages())
  expect(list()).toEqual([['newer', 'undated', 'undated too'], 3])
})

test('loads a coupon from the venue that has it, and removes it only when that venue returns 404', async () => {
  const { store, enter } = await startApp({ baseUrl: platform.origin })
  store.dispatch(setHasOnboarded(true))
  const accessToken = `e30.${btoa(JSON.stringify({ exp: Date.now() / 1000 + 900 }))}.`
  store.dispatch(setToken({ token: { accessToken } }))
  store.dispatch(sessionFound({ allowCredentialed: false }))
  messages = [message('a', { links: [{ type: 'offer', target: 'c-a' }] })]
  await store.dispatch(fetchAllMessagesAsync())

  const requests = () => platform.requests.filter(({ url }) => url.includes('/coupons/')).length
  async function couponAfter(trigger: () => void) {
    const before = requests()
    trigger()
    await waitUntil('the coupon is requested', () => requests() > before)
    for (let turn = 0; turn < 20; turn += 1) await clock.pass(0)
    return store.getState().experience.entities.a?.coupon?.id
  }
  await waitUntil('it is requested at brand level', requests)
  expect(await couponAfter(() => enter('ZANO_CR'))).toBe('c-a')
  expect(await couponAfter(() => enter('ZANO_MV'))).toBe('c-a')
  errorStatus = 500
  expect(await couponAfter(() => enter('ZANO_CR'))).toBe('c-a')
  errorStatus = 404
  expect(await couponAfter(() => store.dispatch(fetchAllMessagesAsync()))).toBeUndefined()
  errorStatus = undefined
})

test('retries every failed coupon request, also that of a later message', async () => {
  const { store, fetchAll } = await start()
  const offers = ['a', 'b'].map((id) => message(id, { links: [{ type: 'offer', target: `c-${id}` }] }))
  errorStatus = 500
  const failures = () => logged('warn').filter((line) => line.startsWith('Failed to fetch coupon')).length
  await fetchAll(offers.slice(0, 1))
  await waitUntil('the first request has failed', () => failures() === 1)
  await fetchAll(offers)
  await waitUntil('both requests have failed', () => failures() === 3)
  errorStatus = undefined
  await clock.pass(30_000)
  await waitUntil('both are loaded', () => Object.values(store.getState().experience.entities).every(({ coupon }) => coupon))
})

test('remembers what the guest reads while messages are loading, and redeems while coupons are loading', async () => {
  const { store, fetchAll } = await start()
  const offers = [message('a', { links: [{ type: 'offer', target: 'c-a' }] }), message('b', { links: [{ type: 'offer', target: 'gone' }] })]
  delayed = []
  const loading = fetchAll(offers)
  store.dispatch(setMessageIsRead({ messageId: 'a' }))
  await loading
  await waitUntil('the coupons are requested', () => delayed?.length)
  store.dispatch(setCouponRedeemed({ couponId: 'c-a' }))
  sendDelayed()
  await waitUntil('the coupon is loaded', () => store.getState().experience.entities.a?.coupon)

  expect(selectIsRedeemed('c-a')(store.getState())).toBe(true)
  expect(store.getState().experience.isReadMap).toEqual({ a: true, b: false })
  expect(store.getState().experience.entities.b?.coupon).toBeUndefined()

  // the list is reloaded before its coupons
  await fetchAll(offers)
  expect(store.getState().experience.entities.a?.coupon?.id).toBe('c-a')
})

test('reports to the platform what a guest has done with a message', async () => {
  const { store } = await start()
  const state = store.getState()
  const reported = { id: 'm 1', experienceId: 'x-1' }
  putMessageActionTracker(state, reported, MessageTrackerAction.Read)
  putMessageLinkTracker(state, reported, MessageTrackerAction.Tapped, 'url', 0)
  putMessageLinkTracker(state, reported, MessageTrackerAction.Converted, 'offer', 1)
  await waitUntil('all reports have arrived', () => platform.requests.length === 3)

  const query = '?customerName=zano&venueId=ZANO_CR'
  const common = { venueId: 'ZANO_CR', platform: 'android', language: 'en', campaignId: 'x-1', messageId: 'm 1' }
  // they may arrive in any order
  expect(platform.requests.sort((one, other) => one.url.length - other.url.length)).toMatchObject([
    { url: `/reports/message-state/messageHistory_m%201%3AVIEWED${query}`, body: { ...common, eventType: '', state: 'VIEWED' } },
    {
      url: `/reports/message-state/messageHistory_m%201_link_0%3ATAPPED${query}`,
      body: { ...common, eventType: 'messageLinkTapped', state: 'link_0_TAPPED', linkType: 'url', linkId: '0' },
    },
    {
      url: `/reports/message-state/messageHistory_m%201_link_1%3ACONVERTED${query}`,
      body: { ...common, eventType: '', state: 'link_1_CONVERTED', linkType: 'offer', linkId: '1' },
    },
  ])
})

const noon = new Date(2026, 2, 5, 12, 0).getTime()
const minutesFromNoon = (count: number) => new Date(noon + count * 60_000).toISOString()

test.each([
  [125.5, 'Expires: 2h 5m'],
  [240, 'Expires: 4h 0m'],
])('a message that expires in %s minutes shows "%s"', (minutesLeft, tag) => {
  expect(getExpirationData(message('a', { expireTimestamp: minutesFromNoon(minutesLeft) }), noon)).toBe(tag)
})

test.each([240.1, -1])('a message that expires in %s minutes does not show its expiry', (minutesLeft) => {
  expect(getExpirationData(message('a', { expireTimestamp: minutesFromNoon(minutesLeft) }), noon)).toBeUndefined()
})

test.each([
  ['2026-03-05T09:05', 'Today, 9:05 am'],
  ['2026-03-05T12:00', 'Today, 12:00 pm'],
  ['2026-03-04T23:59', 'Yesterday, 11:59 pm'],
  ['2026-03-03T12:00', 'Tue Mar 03 2026, 12:00 pm'],
])('on March 5, formats the time %s as "%s"', (publishTimestamp, text) => {
  expect(getFormattedPublishTime(message('a', { publishTimestamp }), noon)).toBe(text)
})
