import { buildBannerImageUrl, buildEventImageUrl, resolveMainImage } from '../eventImages'
import { validateColor } from './colourText'
import { buildEventColours, DEFAULT_EVENT_COLOURS } from './eventColours'
import { buildEventTextStyles } from './eventTextStyles'

test('derives missing colours from those that the host sets', () => {
  expect(buildEventColours()).toEqual(DEFAULT_EVENT_COLOURS)
  const theme = { colors: { secondary: '#123456', highlight: undefined, secondaryText: '#abc' } }
  expect(buildEventColours({ theme, override: { colors: { primary: 'teal' } } })).toMatchObject({
    primary: 'teal',
    brandColour1: '#123456',
    brandColour2: '#F0B429',
    divider: 'rgba(170, 187, 204, 0.2)',
  })
})

test('a font family removes the default font weight', () => {
  const { body, button } = buildEventTextStyles({ overrides: { body: { fontFamily: 'Sora-Regular' }, button: { fontSize: 20 } } })
  expect([body.fontWeight, button.fontWeight, button.fontSize]).toEqual([undefined, '600', 20])
})

test.each([
  ['abc', '#abc'],
  ['#ABCDEF', '#ABCDEF'],
  ['#abcd', 'the fallback'],
  ['red', 'the fallback'],
  ['', 'the fallback'],
])('the colour "%s" becomes "%s"', (value, colour) => {
  expect(validateColor(value, 'the fallback')).toBe(colour)
})

test('image URLs have the requested size and crop', () => {
  const image = { type: 'MAIN', src: '/parade.jpg', crop: '0x0:10x10' }
  const path = (url?: string) => url?.slice(url.indexOf('/unsafe'))
  expect(path(buildEventImageUrl({ src: '/parade.jpg' }, { width: 800 }))).toBe('/unsafe/800x0/smart/parade.jpg')
  expect(path(buildEventImageUrl(image, { smart: false }))).toBe('/unsafe/0x0:10x10/parade.jpg')
  expect(path(buildBannerImageUrl({ src: '/parade.jpg' }))).toBe('/unsafe/origxorig/parade.jpg')
})

test('the main image is an icon only if the caller allows it and there is no other', () => {
  const icons = { images: [{ type: 'ICON', src: '/icon.png' }] }
  expect([resolveMainImage(icons), resolveMainImage(icons, { fallbackToFirst: true })?.src]).toEqual([undefined, '/icon.png'])
})
