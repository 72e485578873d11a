import { followLink } from '@core/frame/ways/followLink'
import { fetchPoisAsync } from '@core/points/poi'
import type { PoiRecord } from '@core/points/poiRecord'
import { APPLINK_BASE_URL } from '@core/ui/ways/applinkUrl'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startScreens } from '@testing/startScreens'
import { until } from '@testing/until'
import { act, fireEvent, screen } from '@testing-library/react-native'

const ride = (id: string, title: string) => ({
  ...{ id, title, displayCategories: [{ id: 'rides', label: 'Rides' }] },
  extensions: [{ id: 'internalLegacyCurrentStatus', value: { operationalStatus: 'OPEN' } }],
})

const lake = { latitude: 39.2, longitude: -103.9 }
const seed = {
  venue: { ZANO_CR: { id: 'ZANO_CR', location: { center: { lat: lake.latitude, lon: lake.longitude }, radius: 900 } } },
  poi: { ZANO_CR: [ride('wheel', 'Old Wheel')] as unknown as PoiRecord[] },
}

/** Without any the platform is off. */
let rides: object[] | undefined
const platform = localServer(({ url }) => (rides && url.startsWith('/api/v2/pois') ? { content: rides } : 500))

async function start() {
  const { store } = await startScreens({ baseUrl: platform.origin, seed })
  async function follow(path = '') {
    await act(() => followLink(store, `${APPLINK_BASE_URL}/venue/ZANO_CR/tipboard${path}`))
    await clock.pass(500)
  }
  return { store, follow }
}

const sees = (text: string | RegExp) => until(`"${text}" is there`, () => screen.queryByText(text))

test('without the platform the guide has what the build brought along, and later what it was last told, with the time of that', async () => {
  phone.permissions.location = 'granted'
  phone.moveTo(lake)
  clock.set('2026-07-04T09:00')
  rides = undefined
  const first = await start()
  await first.follow()
  await sees('Old Wheel')
  // the guest is in the park
  await sees('1 / 1 Open')
  expect(screen.queryByText(/Last updated/)).toBeNull()

  clock.set('2026-07-04T10:00')
  rides = [ride('wheel', 'New Wheel')]
  act(() => phone.turn('background'))
  act(() => phone.turn('active'))
  // the phone looks for him anew, but he is not gone meanwhile
  expect(screen.queryByText('1 / 1 Open')).toBeTruthy()
  await sees('New Wheel')
  await sees(/Last updated: 10:00/)
  phone.idle()
  await clock.pass(100)
  phone.idle()
  await clock.pass(100)
  screen.unmount()

  clock.set('2026-07-04T13:00')
  rides = undefined
  const later = await start()
  await later.follow()
  await sees('New Wheel')
  await sees(/Last updated: 10:00/)
})

test('a link to a ride opens it once, the next link the next ride, and the same link again the same ride', async () => {
  rides = [ride('wheel', 'Wheel'), ride('swing', 'Swing')]
  const { store, follow } = await start()
  const popup = () => screen.queryByLabelText('Close')
  const title = () => screen.getAllByRole('header').at(-1)

  for (const [id, name] of [
    ['wheel', 'Wheel'],
    ['swing', 'Swing'],
    ['swing', 'Swing'],
  ] as const) {
    await follow(`/ride_list?poiId=${id}`)
    await until(`"${name}" is open`, () => popup() && title()?.props.children === name)
    fireEvent.press(popup()!)
    await until('it is closed', () => !popup())
    await act(() => store.dispatch(fetchPoisAsync()))
    await clock.pass(500)
    expect(popup()).toBeNull()
  }
})
