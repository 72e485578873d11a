import { selectWebMapUrlWithQueryParams } from '@core/map/webMapUrl'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import {
  selectInfoDetailsByID,
  selectWeatherDetailsConfig,
  selectWebcamConfig,
  selectWebcamPoiOrder,
  selectWebcamTheme,
} from './venueDetails'
import { loadThemeByName, validateColor } from './webcamTheme'

/** Returns the state of a new app with one venue that has these details. */
async function stateWith(details: { id: string; description?: string; value?: unknown }[] | undefined, map?: VenueDescriptor['map']) {
  const venue = { venueId: 'A', brandId: 'a', name: 'A', map }
  phone.reset()
  const { store } = await startApp({ venues: [venue], venue: 'A', seed: { venue: { A: { id: 'A', details } } } })
  return store.getState()
}

test('selects details by id, and returns the same object each time', async () => {
  const state = await stateWith([
    { id: 'ctaWebcams', value: { webcamUrl: 'http://a/cams', poiOrder: '2,1' } },
    { id: 'ctaWeather' },
    { id: 'info', description: 'one' },
    { id: 'info', description: 'two' },
  ])
  expect(selectInfoDetailsByID(state, 'info')?.map(({ description }) => description)).toEqual(['one', 'two'])
  expect(selectInfoDetailsByID(state, 'info')).toBe(selectInfoDetailsByID(state, 'info'))
  expect(selectWebcamConfig(state)).toEqual({ webcamUrl: 'http://a/cams' })
  expect(selectWebcamConfig(state)).toBe(selectWebcamConfig(state))
  expect(selectWebcamPoiOrder(state)).toBe('2,1')
  expect(selectWeatherDetailsConfig(state)).toEqual({})
  expect(selectWeatherDetailsConfig(await stateWith(undefined))).toBeUndefined()
})

const defaults = { headerBg: '#0083BF', headerText: '#fafafa', cardBg: '#efefef', poiNameColor: '#444444' }

test.each([
  [undefined, {}],
  ['http://a/cams', {}],
  ['http://a/cams?theme=x&headerbgcolor=052C77&listviewcolor=', { headerBg: '#052C77' }],
  ['http://a/cams?theme=&configFile=CINDORA&headerbgcolor=000000', { ...loadThemeByName('cindora'), headerBg: '#000000' }],
  ['http://a/cams?theme=constructor', {}],
  ['http://a/cams?theme=cindora&theme&=x', loadThemeByName('cindora')],
  ['http://a/cams?headertextcolor=%23abc&listviewbgcolor=white&listviewcolor=%&headerbgcolor=000', { headerText: '#abc', cardBg: 'white' }],
])('reads the webcam colours from %s', async (webcamUrl, colours) => {
  expect(selectWebcamTheme(await stateWith([{ id: 'ctaWebcams', value: { webcamUrl } }]))).toEqual({ ...defaults, ...colours })
})

test('overrides single colours of a theme, and validates colours', () => {
  expect(loadThemeByName('x', { headerbgcolor: 'abc', listviewcolor: '' })).toEqual({ ...defaults, headerBg: '#abc' })
  expect(['#abc', '052C77', '#abcd', 'white', ''].map((colour) => validateColor(colour, '#000'))).toEqual([
    '#abc',
    '#052C77',
    ...['#000', '#000', '#000'],
  ])
})

test.each([
  [{ a: '1' }, { a: 2, b: 'x y' }, 'http://a/map?a=2&b=x y'],
  [{ a: '1' }, ['b'], 'http://a/map?a=1'],
  [{}, undefined, 'http://a/map?'],
])('adds the app’s parameters %j and the venue’s %j to the map’s URL', async (launchParams, queryParams, url) => {
  const details = [{ id: 'kestAppWebMapQueryParams', value: { queryParams } }]
  const map = { webAppUrl: 'http://a/map', launchParams: launchParams as Record<string, string>, offlineCapable: true }
  expect(selectWebMapUrlWithQueryParams(await stateWith(details, map))).toBe(url)
  expect(selectWebMapUrlWithQueryParams(await stateWith(details))).toBeUndefined()
})
