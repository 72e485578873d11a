import { strToU8, zipSync } from 'fflate'
import { appLinks, baseUrl } from '../services/settings'
import { enterPark, expect, test } from './fixtures'

const folder = 'parks/map/'
const pages = {
  'index.html': `<!doctype html><title>Map</title><img src="tree[1].svg" alt="A tree"><a href="ride+slide.html" target="_blank">The slide</a>
    <a href="${appLinks}/venue/ZANO_CR/info" target="_blank">Info</a>
    <script type="module">
      import { words } from './words&more.mjs'
      await WebAssembly.instantiateStreaming(fetch('empty.wasm'))
      await document.querySelector('img').decode()
      new Worker('search.js').onmessage = ({ data }) => document.body.append(words + ' ' + data)
    </script>`,
  'ride+slide.html': `<!doctype html><title>Slide</title><h1>Down the slide</h1><button onclick="window.open('./')">Back to the map</button>`,
  'words&more.mjs': "export const words = 'The map is drawn'",
  'search.js': "fetch('found.json').then(async (reply) => postMessage((await reply.json()).found))",
  'found.json': '{"found":"and searched"}',
  'tree[1].svg': '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><circle r="20" /></svg>',
}

test("an operator's own web map with several pages works online and offline", async ({ page, context, platform, errors }) => {
  // changes the built app, so that it opens this map instead of the sample
  await page.route('**/_expo/**/index-*.js', async (route) => {
    const response = await route.fetch({ url: platform.origin + new URL(route.request().url()).pathname })
    await route.fulfill({ response, body: (await response.text()).replaceAll(`${baseUrl}/web-map/`, `${baseUrl}/${folder}`) })
  })
  const files = Object.entries(pages).map(([name, text]) => [folder + name, strToU8(text)])
  const archive = zipSync({ ...Object.fromEntries(files), [`${folder}empty.wasm`]: new Uint8Array([0, 97, 115, 109, 1, 0, 0, 0]) })
  await page.route('**/maps-webroot*.zip', (route) => route.fulfill({ body: Buffer.from(archive) }))

  await enterPark(page, 'Cindora')
  const map = page.frameLocator('iframe')
  const expectMap = () => expect(map.getByText('The map is drawn and searched')).toBeVisible()
  async function visitAllPages() {
    await page.getByRole('button', { name: 'Map Menu Tab Button' }).click()
    await page.getByRole('button', { name: 'Interactive Map' }).click()
    await expectMap()
    await map.getByRole('link', { name: 'The slide' }).click()
    await expect(map.getByRole('heading', { name: 'Down the slide' })).toBeVisible()
    await map.getByRole('button', { name: 'Back to the map' }).click()
    await expectMap()
  }
  await visitAllPages()
  // in a new tab, the platform answers this URL, not the stored map
  const window = await context.newPage()
  await window.goto(`/${folder}`)
  expect(window.url()).toBe(`${baseUrl}/${folder}`)
  await window.close()

  await page.getByRole('button', { name: 'Home Tab Button' }).click()
  await context.setOffline(true)
  await visitAllPages()
  await map.getByRole('link', { name: 'Info' }).click()
  await expect(page.getByText('First aid')).toBeVisible()
  expect(context.pages()).toHaveLength(1)
  // the app keeps sending requests while offline
  errors.length = 0
})
