import { followLink } from '@core/frame/navigation/followLink'
import { selectVenueId } from '@core/state/content/venueSelection'
import { setToken } from '@core/state/session/authActions'
import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { currentScreens } from '@testing/currentScreens'
import { customer } from '@testing/customer'
import { startFullApp } from '@testing/startFullApp'
import { waitUntil } from '@testing/waitUntil'
import { act, fireEvent, screen } from '@testing-library/react-native'

const minute = 60_000
const event = 'ZANO_CR_SD'
const cards = [
  { collection: 'marketing_cards', logo: 'logo.png', hero_image: 'lanterns.png', venue_id: { id: event, virtual: true } },
  { collection: 'ski_venue_home_cards', venue_id: { id: event, virtual: true } },
  { collection: 'marketing_cards', logo: 'logo.png', venue_id: { id: 'ZANO_CR' } },
]

/** Starts the app for a guest with a session. The event stays open for another minute. */
async function startApp() {
  const app = await startFullApp()
  const [start_date, end_date] = [-minute, minute].map((offsetMs) => new Date(Date.now() + offsetMs).toISOString())
  const replies = {
    'auth/update': { allowCredentialed: false },
    'experience/getAll': [{ id: 'bakery', venueId: event }],
    'dynamicConfig/fetchParameters': { venueLevelConfigs: [{ venueId: event, start_date, end_date }] },
    'dynamicConfig/fetchHomeScreenOrder': [{ venueId: customer.config.brandVenueId, cards }],
  }
  act(() => {
    app.store.dispatch(setToken({ token: { accessToken: `e30.${btoa(JSON.stringify({ exp: 4e9 }))}.` } }))
    for (const [type, payload] of Object.entries(replies)) app.store.dispatch({ type: `${type}/fulfilled`, payload })
  })
  return app
}

const press = async (name: string, which = -1) =>
  fireEvent.press(await waitUntil(`${name} is there`, () => screen.queryAllByRole('button', { name }).at(which)))

async function chooseInMenu() {
  await press('Cindora')
  await clock.pass(400)
  await press('Shadrel')
}

test.each<[opener: string, from: string | undefined, open: (store: Parameters<typeof followLink>[0]) => unknown]>([
  ['a link', 'ZANO_CR', (store) => act(() => followLink(store, `${APPLINK_BASE_URL}/venue/${event}`))],
  ['a message', 'ZANO_CR', () => act(() => phone.tapPush({ data: { messageId: 'bakery' } }))],
  ['its hero image', undefined, () => press('Shadrel', 0)],
  ['its card', undefined, () => press('Shadrel', 1)],
  ['the venue menu', 'ZANO_CR', chooseInMenu],
])('%s opens an event, but not after it has closed', async (_, from, open) => {
  const { store, openVenue } = await startApp()
  await openVenue(from)
  const before = currentScreens()
  async function tryToEnter() {
    await open(store)
    await clock.pass(400)
  }

  const openAt = Date.now()
  clock.set(openAt + 2 * minute)
  await tryToEnter()
  expect(phone.alerts.map(({ title }) => title)).toEqual(['Venue not available'])
  expect([selectVenueId(store.getState()), currentScreens()]).toEqual([from, before])

  clock.set(openAt)
  await tryToEnter()
  expect(selectVenueId(store.getState())).toBe(event)
  expect(currentScreens()).toMatch('MainTabs / Home / HomeScreen')
})
