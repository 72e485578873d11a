import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { logged } from '@testing/logged'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { DEFAULT_POI_COLOURS } from '../look/PoiColours'
import type { TipboardPoi } from '../records/TipboardPoi'
import { resolvePoiStatus } from '../status/resolvePoiStatus'
import { PoiPopup } from './PoiPopup'
import type { PoiPopupProps } from './PoiPopupProps'
import { detectWebcamType, getWebcamExtension, toYoutubeEmbedUrl, webcamThumbnailUrl } from './webcam'

const wheel: TipboardPoi = { id: 'wheel', name: 'Wheel', displayCategories: [{ id: 'rides', label: 'Rides' }] }
const popup = (props: Partial<PoiPopupProps>) => (
  <PoiPopup poi={wheel} visible colours={DEFAULT_POI_COLOURS} onClose={() => {}} {...props} />
)
const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel)

test('a popup without a place shows the last one until it has closed', async () => {
  clock.stop()
  render(popup({}))
  screen.update(popup({ poi: null }))
  expect(screen.getByText('Wheel')).toBeOnTheScreen()
  await clock.pass(300)
  expect(screen.queryByText('Wheel')).toBeNull()
})

test('shows four events first, and all after a press', () => {
  const schedule = { eventId: '', start: '2026-07-04T15:05' }
  const events = ['A', 'B', 'C', 'D', 'E'].map((title) => ({
    event: { id: title, title },
    schedules: [schedule, schedule],
    nextSchedule: null,
  }))
  const onOpenEvent = jest.fn()
  render(popup({ events, onOpenEvent }))
  expect(screen.getByText('Today · 5 shows')).toBeOnTheScreen()
  expect(screen.queryByText('E')).toBeNull()
  fireEvent.press(screen.getByText('Show all 5 shows'))
  fireEvent.press(screen.getByText('E'))
  expect(onOpenEvent).toHaveBeenCalledWith('E')
  fireEvent.press(screen.getByText('Show fewer'))
  expect(screen.queryByText('E')).toBeNull()

  screen.update(popup({ events: events.slice(0, 1) }))
  expect(screen.getByText('Today · 1 show')).toBeOnTheScreen()
})

test('shows the wait time and the walking route only inside the venue', () => {
  const status = resolvePoiStatus({
    id: '',
    extensions: [{ id: 'internalLegacyCurrentStatus', value: { operationalStatus: 'OPEN', waitTime: 5 } }],
  })
  const directions = { status, showVenueMap: true, onViewOnMap: () => {}, onWalkingRoutePress: () => {}, distanceMetres: 152.6 }
  render(popup({ ...directions, venueMode: 'out-venue' }))
  expect(buttons()).toContain('View on map')
  expect(screen.queryByLabelText('Status 5 min')).toBeNull()

  screen.update(popup({ ...directions, venueMode: 'in-venue' }))
  expect(buttons()).toContain('Walking route')
  expect(screen.getByLabelText('Status 5 min')).toBeOnTheScreen()
  expect(screen.getByText('153 m away')).toBeOnTheScreen()
  screen.update(popup({ ...directions, showVenueMap: false }))
  expect(buttons()).not.toContain('View on map')
})

test('the buttons of the virtual queue appear when they have loaded, and only if the host handles them', () => {
  const onTandriCta = jest.fn()
  const actions = [{ title: 'Reserve', key: 'reserve' }, { text: 'Buy', disabled: true }, { key: 'nameless' }]
  const withActions = (actionsLoading: boolean) => ({ ...wheel, tandri: { actions, actionsLoading } })

  render(popup({ poi: withActions(true), onTandriCta }))
  expect(screen.getByLabelText('Loading queue actions')).toBeOnTheScreen()
  expect(screen.queryByText('Reserve')).toBeNull()

  screen.update(popup({ poi: withActions(false), onTandriCta }))
  fireEvent.press(screen.getByText('Buy'))
  fireEvent.press(screen.getByText('Reserve'))
  expect(onTandriCta.mock.calls).toEqual([[actions[0], withActions(false)]])
  // the action without a text has no button, not even one with a default label
  expect(screen.queryByText('Virtual Queue')).toBeNull()

  screen.update(popup({ poi: withActions(false) }))
  expect(screen.queryByText('Reserve')).toBeNull()
})

test('a link opens outside the app if the host does not handle it', async () => {
  const callsToAction = [{ label: 'Photos', appNav: 'https://zano.example/photos' }, { label: 'Nowhere' }, {}]
  render(popup({ poi: { ...wheel, callsToAction } }))
  fireEvent.press(screen.getByText('Photos'))
  fireEvent.press(screen.getByText('Nowhere'))
  expect(phone.opened.map(({ url }) => url)).toEqual(['https://zano.example/photos'])
  expect(logged('warn')[0]).toMatch('[PoiPopup] CTA has no URL:')
  // this default label is only for links with a URL
  expect(screen.queryByText('Learn more')).toBeNull()
})

test('a second press within half a second does not open a webcam again', async () => {
  clock.stop()
  const camera = { ...wheel, extensions: [{ id: 'webcamExtension', value: { url: 'https://zano.example/live.m3u8' } }] }
  render(popup({ poi: camera }))
  const press = () => fireEvent.press(screen.getByLabelText('Open live webcam'))
  press()
  await clock.pass(499)
  press()
  expect(phone.opened).toHaveLength(1)
  await clock.pass(1)
  press()
  expect(phone.opened).toHaveLength(2)
})

test.each([
  ['https://a/live.M3U8?token=1', 'hls', null],
  ['https://www.youtube.com/watch?v=a_b-1', 'youtube', null],
  ['https://youtu.be/a_b-1', 'youtube', null],
  ['https://a/now.jpg#1', 'image', 'https://a/now.jpg#1'],
  ['https://a/now.jpg/page', 'iframe', null],
])('the webcam %s has the type %s and the image %s', (url, type, still) => {
  const webcam = getWebcamExtension({ id: '', extensions: [{ id: 'webcamExtension', value: { url, thumbnailUrl: '' } }] })!
  expect(detectWebcamType(url)).toBe(type)
  expect(webcamThumbnailUrl(webcam)).toBe(still)
  expect(toYoutubeEmbedUrl(url)).toBe(type === 'youtube' ? 'https://www.youtube.com/embed/a_b-1?autoplay=1&mute=1&playsinline=1' : url)
})
