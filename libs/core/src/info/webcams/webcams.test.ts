import { readFileSync } from 'node:fs'
import { clock } from '@testing/clock'
import { buildHtmlPage, toScriptLiteral } from './buildHtmlPage'
import { detectUrlType, extractCameraId } from './detectUrlType'
import { getLocalizedText } from './getLocalizedText'
import { getPoiLocation } from './getPoiLocation'
import { resolveModalBg } from './modalBackground'
import { cropAroundPoint, placeOnMap } from './placeOnMap'
import { textOn } from './readableColours'
import { getTimestampedUrl } from './webcamUrls'
import { toYouTubeEmbedUrl, youtubeId } from './youtube'

test.each([
  ['hdrelay.cam-5', 'hdrelay'],
  ['https://live.HDRelay.example/a.jpg', 'hdrelay'],
  ['https://youtu.be/abc', 'youtube'],
  ['https://player.vimeo.com/1.jpg', 'embeddable'],
  ['https://wowza.example/live.m3u8', 'embeddable'],
  ['https://cam.example/live.M3U8?token=a.jpg', 'hls'],
  ['https://cam.example/now.JPG?size=2', 'image'],
  ['now.html', 'image'],
  ['https://cam.example/?picture=a.jpg', 'embeddable'],
])('detects the type of %s: %s', (url, type) => {
  expect(detectUrlType(url)).toBe(type)
})

test('extracts the id of a webcam in the HDRelay service, and returns URLs unchanged', () => {
  expect(['HDRelay.cam-5', 'https://hdrelay.example/5'].map(extractCameraId)).toEqual(['cam-5', 'https://hdrelay.example/5'])
})

const embedUrlOf = (id: string) => `https://www.youtube.com/embed/${id}`

test.each([
  ['https://www.youtube.com/watch?t=9&v=abc&list=1', 'abc', embedUrlOf('abc')],
  ['https://m.youtube.com/live/abc?si=1', 'abc', embedUrlOf('abc')],
  ['https://youtu.be/abc?t=3', 'abc', embedUrlOf('abc')],
  ['www.youtube.com/watch?v=abc', 'abc', embedUrlOf('abc')],
  [`${embedUrlOf('abc')}?mute=1`, 'abc', `${embedUrlOf('abc')}?mute=1`],
  ['https://www.youtube.com/@park', undefined, 'https://www.youtube.com/@park'],
  ['https://cam.example/youtube.com?v=abc', undefined, 'https://cam.example/youtube.com?v=abc'],
])('the video id in %s is %s', (url, id, embed) => {
  expect(youtubeId(url)).toBe(id)
  expect(toYouTubeEmbedUrl(url)).toBe(embed)
})

test('the timestamp in the URL of an image changes every 30 seconds', () => {
  clock.set(1_700_000_010_000)
  expect(['https://a/b.jpg', 'https://a/b?c', ''].map((url) => getTimestampedUrl(url))).toEqual([
    'https://a/b.jpg?_=1700000010000',
    'https://a/b?c&_=1700000010000',
    '',
  ])
  clock.set(1_700_000_039_999)
  expect(getTimestampedUrl('a')).toBe('a?_=1700000010000')
})

test('content from the platform cannot insert scripts into a page', () => {
  const url = `https://a/"</script><script>alert(1)</script>\u2028`
  const page = buildHtmlPage({ background: `red"</style>`, body: '', scripts: [`play(${toScriptLiteral(url)})`] })
  expect(page.match(/<\/?(script|style)>/g)).toEqual(['<style>', '</style>', ...['<script>', '</script>', '<script>', '</script>']])
  expect(JSON.parse(toScriptLiteral(url))).toBe(url)
})

test('converts coordinates to a position on the map, at least 5% away from its edges', () => {
  const bounds = [
    [10, 20],
    [12, 24],
  ] as [[number, number], [number, number]]
  expect(placeOnMap({ lat: 11.5, lng: 21 }, bounds)).toEqual({ x: 0.25, y: 0.25 })
  expect(placeOnMap({ lat: 13, lng: 25 }, bounds)).toEqual({ x: 0.95, y: 0.05 })
  expect(placeOnMap({ lat: 10, lng: 20 }, [bounds[0], bounds[0]])).toEqual({ x: 0.5, y: 0.5 })
})

test('crops a map so that the point is in the centre if possible, and always visible', () => {
  const box = { width: 300, height: 150 }
  expect(cropAroundPoint({ x: 0.5, y: 0.5 }, box, 1)).toEqual({ width: 300, height: 300, left: 0, top: -75 })
  expect(cropAroundPoint({ x: 0.5, y: 0.9 }, box, 1)).toMatchObject({ top: -150 })
  expect(cropAroundPoint({ x: 0, y: 0.5 }, box, 4)).toEqual({ width: 600, height: 150, left: 0, top: 0 })
})

test('reads the location of a point from any of its possible fields, and treats a latitude or longitude of 0 as missing', () => {
  expect(getPoiLocation({ location: { latitude: '3', lon: 4 } })).toEqual({ lat: 3, lng: 4 })
  const withoutLocationField = { lat: 5, lng: 6 }
  expect(getPoiLocation(withoutLocationField)).toEqual({ lat: 5, lng: 6 })
  expect(getPoiLocation({ location: { lat: 0, lng: 4 } })).toBeUndefined()
})

const texts = [
  { lang: 'fr', txt: 'Roue' },
  { lang: 'en', txt: 'Wheel' },
  { lang: 'es', txt: '' },
]

test.each([
  ['fr', texts, 'Roue'],
  ['de', texts, 'Wheel'],
  ['es', texts, 'Wheel'],
  ['de', texts.slice(0, 1), 'Roue'],
  ['de', [], 'Camera'],
  ['de', 'Rad', 'Rad'],
  ['de', '', 'Camera'],
])('prefers the text in the language %s, then in English, then the first one: %j becomes "%s"', (language, value, text) => {
  expect(getLocalizedText(value, language, 'Camera')).toBe(text)
})

test('replaces invisible and invalid background colours with white', () => {
  const visible = ['#abc', '#12345678', 'white']
  expect(['', ' ', 'transparent', '#ab', ...visible].map(resolveModalBg)).toEqual([...Array(4).fill('#ffffff'), ...visible])
})

test.each([
  ['white', 'replaces', '#fafafa', '#000000'],
  ['navy', 'keeps', '#fafafa', '#fafafa'],
  ['#052C77', 'keeps', 'white', '#ffffff'],
])('on the background %s, %s the text colour %s', (surface, _, foreground, shownColour) => {
  expect(textOn(surface, foreground)).toBe(shownColour)
})

// if this fails after the update of a package, copy its file again
test.each([
  ['hls.js', 'hls.js/dist/hls.light.min.js'],
  ['leaflet.js', 'leaflet/dist/leaflet.js'],
  ['leaflet.css', 'leaflet/dist/leaflet.css'],
])('the copy of %s is identical to the file in its package', (file, original) => {
  const copy = readFileSync(`libs/core/assets/players/${file}.txt`, 'utf8')
  expect(copy === readFileSync(`node_modules/${original}`, 'utf8')).toBe(true)
})
