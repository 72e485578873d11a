import { expect, type Page, test } from '@playwright/test'
import { bundleTwins } from './bundle'

declare const device: {
  files: typeof import('../../libs/device/src/files')
  secureStore: typeof import('../../libs/device/src/secureStore')
}

let script: string
test.beforeAll(async () => {
  script = await bundleTwins(['files', 'secureStore'])
})

const picture = '<svg xmlns="http://www.w3.org/2000/svg" width="3" height="2"/>'

test.beforeEach(({ context }) =>
  context.route('**', (route) => {
    const { hostname, pathname } = new URL(route.request().url())
    if (hostname === 'gone.test') return route.abort()
    if (pathname === '/missing.svg') return route.fulfill({ status: 404 })
    if (!pathname.endsWith('.svg')) return route.fulfill({ contentType: 'text/html', body: '<!doctype html>' })
    const headers = { 'access-control-allow-origin': hostname === 'open.test' ? '*' : 'https://open.test' }
    return route.fulfill({ contentType: 'image/svg+xml', body: picture, headers })
  }),
)

async function visit(page: Page, site = 'https://guest.test') {
  await page.goto(site)
  await page.addScriptTag({ content: script })
}

test('a secret outlives the page, and lies there sealed', async ({ page }) => {
  await visit(page)
  await page.evaluate(() => Promise.all(['token '.repeat(100_000), 'token ü'].map((token) => device.secureStore.setItem('session', token))))
  await visit(page)
  expect(await page.evaluate(() => device.secureStore.getItem('session'))).toBe('token ü')

  const readable = await page.evaluate(async () => {
    const opening = indexedDB.open('secureStore')
    await new Promise((opened) => opening.addEventListener('success', opened))
    const reading = opening.result.transaction('entries').objectStore('entries').getAll()
    await new Promise((read) => reading.addEventListener('success', read))
    return reading.result.map((entry) =>
      entry instanceof CryptoKey ? entry.extractable : new TextDecoder().decode(entry.data).includes('token'),
    )
  })
  expect(readable).toEqual([false, false])
})

test('on a plain http address a secret lasts as long as the page', async ({ page }) => {
  const session = () => page.evaluate(() => device.secureStore.getItem('session'))
  await visit(page, 'http://guest.test')
  await page.evaluate(() => device.secureStore.setItem('session', 'token'))
  expect(await session()).toBe('token')
  await visit(page, 'http://guest.test')
  expect(await session()).toBeNull()
})

test('a download shows, also after the next start under another address', async ({ page }) => {
  const width = (address: string) =>
    page.evaluate(async (src) => {
      const image = Object.assign(new Image(), { src })
      await image.decode()
      return image.width
    }, address)

  await visit(page)
  const { file, headers } = await page.evaluate(() => device.files.download('https://open.test/logo.svg', 'svg'))
  expect(headers['content-type']).toBe('image/svg+xml')
  expect(await width(file)).toBe(3)

  expect(await page.evaluate((now) => device.files.isCurrentAddress(now), file)).toBe(true)

  await visit(page)
  expect(await page.evaluate((old) => device.files.isCurrentAddress(old), file)).toBe(false)
  expect(await page.evaluate((old) => device.files.fileExists(old), file)).toBe(false)
  const [found] = await page.evaluate(() => device.files.listFiles(device.files.cacheFolder()))
  expect(found?.split('/').pop()).toBe(file.split('/').pop())
  expect(await width(found!)).toBe(3)
})

test('a host that forbids reading gives its own address, an error or no host at all gives none', async ({ page }) => {
  await visit(page)
  const answers = await page.evaluate(async () => {
    const { download, removeFile } = device.files
    const urls = ['https://closed.test/logo.svg', 'https://guest.test/missing.svg', 'https://gone.test/logo.svg']
    const downloads = await Promise.allSettled(urls.map((url) => download(url)))
    await removeFile(urls[0]!)
    return downloads.map((answer) => (answer.status === 'fulfilled' ? answer.value.file : null))
  })
  expect(answers).toEqual(['https://closed.test/logo.svg', null, null])
})

test('files are written, moved and removed with their folder', async ({ page }) => {
  await visit(page)
  const texts = await page.evaluate(async () => {
    const { cacheFolder, copyFile, listFiles, moveFile, readText, removeFile, writeFile } = device.files
    const folder = `${cacheFolder()}maps/`
    await writeFile(`${folder}a%20b.txt`, 'one')
    await moveFile(`${folder}a%20b.txt`, `${folder}deep/c%23.txt`)
    await copyFile('https://guest.test/built-in.svg', `${folder}d.svg`)
    const names = [await listFiles(folder), await listFiles(`${folder}deep/`)].map((files) => files.map((file) => file.split('/').pop()))
    const text = await readText(`${folder}deep/c%23.txt`)
    await removeFile(folder)
    return [...names, text, await listFiles(`${folder}deep/`)]
  })
  expect(texts).toEqual([['d.svg'], ['c%23.txt'], 'one', []])
})
