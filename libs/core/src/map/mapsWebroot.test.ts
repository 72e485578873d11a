import { documentFolder, listFiles, plainPath, readText } from '@device/files'
import { phone } from '@device/phone'
import { logged } from '@testing/logged'
import { strToU8, zipSync } from 'fflate'
import { prepareLocalMapsWebroot, prepareMapsWebroot } from './mapsWebroot'

const group = 'DataPrepopulate'
const zip = (files: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(files).map(([path, text]) => [path, strToU8(text)])))

const webMap = (files: Record<string, string>, tag = 'v1') => {
  phone.builtIn(group, 'maps-webroot.zip', zip(files))
  phone.builtIn(group, 'maps-webroot.etag.txt', tag)
}
const root = () => `${documentFolder()}MapsWebroot`
const text = (path: string) => readText(`${root()}/${path}`)

test('the web map lies there with its tiles and pictures, and is unpacked once for each version', async () => {
  webMap({ 'index.html': 'one', 'js/': '', 'js/a b.js': 'code' })
  phone.builtIn(group, 'images.zip', zip({ 'rides/1.png': 'picture' }))
  phone.builtIn(group, 'map_ZANO_CR.pmtiles', 'tiles')
  const ready = { webroot: plainPath(root()), hasCachedImages: true }
  expect(await prepareLocalMapsWebroot(['ZANO_CR', 'ZANO_OB'])).toEqual(ready)
  expect(await Promise.all(['index.html', 'js/a%20b.js', 'orqimg/rides/1.png', 'map_ZANO_CR.pmtiles'].map(text))).toEqual([
    'one',
    'code',
    'picture',
    'tiles',
  ])

  webMap({ 'index.html': 'two' })
  await prepareLocalMapsWebroot(['ZANO_CR'])
  expect(await text('index.html')).toBe('one')

  webMap({ 'index.html': 'two' }, 'v2')
  expect(await prepareLocalMapsWebroot(['ZANO_CR'])).toEqual(ready)
  expect((await listFiles(root())).map((file) => file.split('/').pop()).sort()).toEqual([
    '.maps-webroot-etag',
    'index.html',
    'map_ZANO_CR.pmtiles',
  ])
  expect(logged('warn')).toEqual([])
})

test.each([
  ['is missing', null, /no bundled "maps-webroot.zip" found in "DataPrepopulate"/],
  ['is damaged', 'no archive', /zip/],
])('a new web map that %s leaves the former one', async (_, archive, message) => {
  webMap({ 'index.html': 'one' })
  await prepareMapsWebroot()
  phone.builtIn(group, 'maps-webroot.etag.txt', 'v2')
  if (archive) phone.builtIn(group, 'maps-webroot.zip', archive)
  else phone.disk.delete(`/package/${group}/maps-webroot.zip`)
  await expect(prepareMapsWebroot()).rejects.toThrow(message)
  expect(await text('index.html')).toBe('one')
})

test('no entry of an archive leaves its folder', async () => {
  webMap({ '../out.txt': '1', 'a/../../out.txt': '2', '/out.txt': '3', '..\\out.txt': '4', 'a/..b.txt': 'inside' })
  await prepareMapsWebroot()
  expect([...phone.disk.keys()].filter((path) => path.includes('out.txt'))).toEqual([])
  expect(await text('a/..b.txt')).toBe('inside')
  expect(logged('warn')).toHaveLength(4)
})

test('without pictures, or with damaged ones, the web map works all the same', async () => {
  webMap({ 'index.html': 'one' })
  expect(await prepareLocalMapsWebroot([])).toMatchObject({ hasCachedImages: false })
  phone.builtIn(group, 'images.zip', 'no archive')
  expect(await prepareLocalMapsWebroot([])).toMatchObject({ hasCachedImages: false })
})
