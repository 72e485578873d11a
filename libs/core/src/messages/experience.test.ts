import { createAppStore } from '@core/frame/start/createAppStore'
import { setSelectedVenue } from '@core/state/content/venueSelection'
import { config, venues } from '@testing/config'
import { startTestServer } from '@testing/testServer'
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
const message = (id: string, more: Partial<MessageData> = {}): MessageData => ({
  id,
  venueId: 'ZANO_CR',
  publishTimestamp: at(-1),
  ...more,
})

/** A platform that answers with these messages, and with any coupon but "gone". */
async function startApp() {
  const answers = { messages: [] as unknown, coupons: [] as (() => void)[], holdsCoupons: false }
  const requests: { url: string; body: Record<string, unknown> }[] = []
  const { origin, stop } = await startTestServer(async (request, response) => {
    const url = request.url ?? ''
    const body = (await request.toArray()).join('')
    requests.push({ url, body: body && JSON.parse(body) })
    if (url.startsWith('/rest/message')) return response.end(JSON.stringify(answers.messages))
    if (!url.includes('/coupons/') || url.endsWith('gone')) return response.writeHead(404).end()
    const answer = () => response.end(JSON.stringify({ id: url.split('/').at(-1), barcode: { label: '', format: 'QR', data: 'X' } }))
    if (answers.holdsCoupons) answers.coupons.push(answer)
    else answer()
  })
  const { store } = createAppStore({ ...config, baseUrl: origin }, venues)
  store.dispatch(setSelectedVenue(venues[0]!))
  const until = async (isTrue: () => unknown) => {
    while (!isTrue()) await new Promise((later) => setTimeout(later, 5))
  }
  const fetchAll = async (messages: unknown) => {
    answers.messages = messages
    return store.dispatch(fetchAllMessagesAsync())
  }
  return { store, fetchAll, answers, requests, until, stop }
}

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] })
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

const ids = (messages: MessageData[]) => messages.map(({ id }) => id)

test('a venue lists what is still valid, the newest first, and each count knows its own', async () => {
  const { store, fetchAll, stop } = await startApp()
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
  expect([selectFilteredUnreadCount(state), selectUnreadCount(state)]).toEqual([2, 4])

  expect((await fetchAll({ error: 'no list' })).type).toBe('experience/getAll/rejected')
  expect(ids(selectVenueExperiencesSorted(store.getState()))).toHaveLength(3)
  await stop()
})

test('the inbox keeps the newest of each campaign, and every message that belongs to none', async () => {
  const { store, fetchAll, stop } = await startApp()
  await fetchAll([
    message('again', { experienceId: 'x', publishTimestamp: at(-5) }),
    message('first', { experienceId: 'x', publishTimestamp: at(-2) }),
    message('one'),
    message('two'),
    message('over', { expireTimestamp: at(-1) }),
  ])
  store.dispatch(removeDuplicateExperienceMessages())
  store.dispatch(removeExpiredMessages())
  expect(store.getState().experience.ids).toEqual(['first', 'one', 'two'])
  await stop()
})

test('what the guest reads and redeems while the list is loading stays read and redeemed', async () => {
  const { store, fetchAll, answers, until, stop } = await startApp()
  const offers = [message('a', { links: [{ type: 'offer', target: 'c-a' }] }), message('b', { links: [{ type: 'offer', target: 'gone' }] })]
  answers.holdsCoupons = true
  const loading = fetchAll(offers)
  store.dispatch(setMessageIsRead({ messageId: 'a' }))
  await loading
  await until(() => answers.coupons.length)
  store.dispatch(setCouponRedeemed({ couponId: 'c-a' }))
  for (const answer of answers.coupons) answer()
  await until(() => store.getState().experience.entities.a?.coupon)

  expect(selectIsRedeemed('c-a')(store.getState())).toBe(true)
  expect(store.getState().experience.isReadMap).toEqual({ a: true, b: false })
  expect(store.getState().experience.entities.b?.coupon).toBeUndefined()

  // the list comes again before its coupons do
  await fetchAll(offers)
  expect(store.getState().experience.entities.a?.coupon?.id).toBe('c-a')
  await stop()
})

test('the platform hears what a guest did with a message', async () => {
  const { store, requests, until, stop } = await startApp()
  const state = store.getState()
  const refill = { id: 'm 1', experienceId: 'x-1' }
  putMessageActionTracker(state, refill, MessageTrackerAction.Read)
  putMessageLinkTracker(state, refill, MessageTrackerAction.Tapped, 'url', 0)
  putMessageLinkTracker(state, refill, MessageTrackerAction.Converted, 'offer', 1)
  await until(() => requests.length === 3)

  const query = '?customerName=zano&venueId=ZANO_CR'
  const common = { venueId: 'ZANO_CR', platform: 'android', language: 'en', campaignId: 'x-1', messageId: 'm 1' }
  expect(requests.sort((one, other) => one.url.length - other.url.length)).toMatchObject([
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
  await stop()
})

const noon = new Date(2026, 2, 5, 12, 0).getTime()
const minutes = (count: number) => new Date(noon + count * 60_000).toISOString()

test.each([
  [125.5, 'Expires: 2h 5m'],
  [240, 'Expires: 4h 0m'],
  [240.1, undefined],
  [-1, undefined],
])('a message with %s minutes left says %s', (left, tag) => {
  expect(getExpirationData(message('a', { expireTimestamp: minutes(left) }), noon)).toBe(tag)
})

test.each([
  [-3 * 60 + 5, 'Today, 9:05 am'],
  [0, 'Today, 12:00 pm'],
  [-12 * 60 - 1, 'Yesterday, 11:59 pm'],
  [-48 * 60, 'Tue Mar 03 2026, 12:00 pm'],
])('a message of %s minutes ago is from %s', (ago, line) => {
  expect(getFormattedPublishTime(message('a', { publishTimestamp: minutes(ago) }), noon)).toBe(line)
})
