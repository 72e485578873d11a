import { setAppUserId } from '@core/state/store/app'
import type { TicketingSystem } from '@core/state/store/ticketingSystem'
import { phone } from '@device/phone'
import { localPlatform } from '@testing/localPlatform'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { type ClaimLink, claimFromLink } from './claimTickets'

const platform = localPlatform()
const server = localServer(({ url }) => (url.endsWith('/registration') ? { success: true } : 404))

const withEmail = { id: 'A1', email: 'mara@example.org' }
const byOrderAndEmail = { orderId: 'A1', orderEmail: 'mara@example.org' }
const user = { appUserId: expect.any(String) }

test.each<[TicketingSystem | undefined, ClaimLink, object | undefined, string | undefined]>([
  ['Kelvora', withEmail, byOrderAndEmail, 'Entitlements Added'],
  ['Kelvora', { id: 'A1' }, undefined, 'Adding failed'],
  ['BREVANT', withEmail, byOrderAndEmail, 'Entitlements Added'],
  ['BREVANT', { id: 'A1' }, { barcode: 'A1' }, 'Entitlements Added'],
  ['Dunmere', withEmail, { orderId: 'A1', user }, 'Entitlements Added'],
  ['Tolva', { id: 'A1' }, undefined, 'Adding failed'],
  [undefined, withEmail, undefined, undefined],
])('with the ticketing system %s, the link %j claims %j and shows "%s"', async (systemOfRecord, link, body, alertTitle) => {
  const { store } = await startApp({ baseUrl: server.origin, systemOfRecord })
  store.dispatch(setAppUserId())
  const opened: (string | undefined)[] = []
  // the wallet opens before the alert
  await claimFromLink(store, link, () => void opened.push(phone.alerts[0]?.title))

  expect(server.requests.find(({ url }) => url.endsWith('/registration'))?.body).toEqual(body)
  expect(phone.alerts[0]?.title).toBe(alertTitle)
  expect(opened).toEqual(body ? [undefined] : [])
})

test('a claim link that starts the app waits for a session', async () => {
  const { store } = await startApp({ ...platform.config, systemOfRecord: 'Dunmere' })
  store.dispatch(setAppUserId())
  await claimFromLink(store, { id: 'A10234' }, () => {})
  expect(phone.alerts[0]?.title).toBe('Entitlements Added')
})

test('sends one claim if a link is pressed twice', async () => {
  const { store } = await startApp({ baseUrl: server.origin, systemOfRecord: 'BREVANT' })
  const press = () => claimFromLink(store, withEmail, () => {})
  await Promise.all([press(), press()])
  expect(server.requests.filter(({ url }) => url.endsWith('/registration'))).toHaveLength(1)
  expect(phone.alerts).toHaveLength(1)
})
