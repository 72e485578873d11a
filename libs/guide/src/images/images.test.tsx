import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { Activity } from 'react'
import { View } from 'react-native'
import type { TipboardImage } from '../records/TipboardPoi'
import { CachedImage } from './CachedImage'
import { getImageUrl, pickPrimaryImage } from './getImageUrl'
import { _resetCachedImageState, prefetchCachedImages } from './imageCache'

beforeEach(_resetCachedImageState)

const url = (name: string) => `https://images.example/${name}.png`
const images = () => screen.UNSAFE_queryAllByType(Image)
const loading = () => images().map(({ props }) => props.source.match(/(\w+)\.png/)[1])
const finishLoading = (name: string, event: 'load' | 'error') => {
  const image = images().find(({ props }) => props.source === url(name))!
  fireEvent(image, event, { source: {} })
}
const Row = ({ names }: { names: string }) => names.split(' ').map((name, place) => <CachedImage key={String(place)} uri={url(name)} />)

test('six images load at the same time, and a free slot goes to the one that has waited longest', () => {
  render(<Row names="a b c d e f g h" />)
  expect(loading().join('')).toBe('abcdef')
  finishLoading('c', 'load')
  expect(loading().join('')).toBe('abcdefg')
  // a recycled row releases its slot, and waits again behind the others
  screen.update(<Row names="new b c d e f g h" />)
  expect(loading().join('')).toBe('bcdefgh')
})

test('a recycled row shows a cached image immediately, and never the previous one', () => {
  const renderedUrls: string[] = []
  const spy = jest.spyOn(Image.prototype, 'render').mockImplementation(function render(this: Image) {
    renderedUrls.push(String(this.props.source))
    return <View />
  })
  render(<Row names="a b" />)
  finishLoading('a', 'load')
  finishLoading('b', 'load')
  renderedUrls.length = 0
  screen.update(<Row names="b unknown" />)
  expect(renderedUrls.slice(0, 1)).toEqual([url('b')])
  expect(renderedUrls).not.toContain(url('a'))
  spy.mockRestore()
})

test('a failed image is requested three times, and then not again for 30 seconds', async () => {
  clock.stop()
  render(<Row names="gone" />)
  finishLoading('gone', 'error')
  const first = images()[0]
  await clock.pass(699)
  expect(images()[0]).toBe(first)
  await clock.pass(1)
  finishLoading('gone', 'error')
  await clock.pass(1400)
  finishLoading('gone', 'error')
  expect(images()).toEqual([])

  screen.unmount()
  render(<Row names="gone" />)
  // an image that is already on the screen does not retry after this time, a new one does
  await clock.pass(30_001)
  expect(images()).toEqual([])
  screen.unmount()
  render(<Row names="gone" />)
  expect(loading()).toEqual(['gone'])
})

test('a list that is shown again after 30 seconds retries its failed images, and releases their slots', async () => {
  clock.stop()
  const list = (isCovered: boolean, names: string) => (
    <Activity mode={isCovered ? 'hidden' : 'visible'}>
      <Row names={names} />
    </Activity>
  )
  const rows = 'a b c d e f'
  render(list(false, rows))
  for (const delayMs of [700, 1400, 0]) {
    for (const name of rows.split(' ')) finishLoading(name, 'error')
    await clock.pass(delayMs)
  }
  expect(images()).toEqual([])

  screen.update(list(true, rows))
  await clock.pass(30_001)
  screen.update(list(false, rows))
  expect(loading().join(' ')).toBe(rows)
  for (const name of rows.split(' ')) finishLoading(name, 'load')
  screen.update(list(false, `${rows} g`))
  expect(loading().join(' ')).toBe(`${rows} g`)
})

test('loads images that failed offline when the network is back', async () => {
  clock.stop()
  phone.network = 'offline'
  render(<Row names="gone" />)
  for (const delayMs of [700, 1400, 0]) {
    finishLoading('gone', 'error')
    await clock.pass(delayMs)
  }
  expect(images()).toEqual([])
  act(() => {
    phone.network = 'online'
  })
  expect(loading()).toEqual(['gone'])
})

test('prefetches an image once, and again only if it failed', async () => {
  const prefetch = jest.spyOn(Image, 'prefetch').mockImplementation(async (uri) => uri === url('a'))
  await act(async () => prefetchCachedImages([url('a'), '', url('b'), url('a'), undefined]))
  await act(async () => prefetchCachedImages([url('a'), url('b')]))
  expect(prefetch.mock.calls.map(([uri]) => uri)).toEqual([url('a'), url('b'), url('b')])
})

test.each<[TipboardImage | undefined, Parameters<typeof getImageUrl>[1], string]>([
  [{ src: 'a.jpg' }, { cdnBase: 'https://cdn/', cropOverride: ' /fit-in/64x64/ ' }, 'https://cdn/unsafe/fit-in/64x64/a.jpg'],
  [{ src: '/a.jpg', crop: '8x4' }, { cdnBase: 'https://cdn' }, 'https://cdn/unsafe/8x4/a.jpg'],
  [{ src: '/a.jpg', crop: '8x4' }, { cdnBase: 'https://cdn', cropOverride: '' }, 'https://cdn/unsafe/a.jpg'],
  [{ src: 'http://other/a.jpg' }, { cropOverride: '8x4' }, 'http://other/a.jpg'],
  [{ type: 'ICON' }, undefined, ''],
  [undefined, undefined, ''],
])('the URL of %j with %j is "%s"', (image, options, expected) => {
  expect(getImageUrl(image, options)).toBe(expected)
})

test.each([
  ['THUMBNAIL:a MAIN: STICKER:b', 'b'],
  ['MAIN: MAIN:b', 'b'],
  ['OTHER:a THUMBNAIL:b', 'b'],
  ['ICON:', undefined],
])('of the images %s, the primary one is %s', (images, expected) => {
  const records = images.split(' ').map((image) => {
    const [type, src] = image.split(':')
    return { type, src }
  })
  expect(pickPrimaryImage(records)?.src || undefined).toBe(expected)
})
