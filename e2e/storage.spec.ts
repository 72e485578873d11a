import { chromium, expect, type Page, test } from '@playwright/test'
import { build } from 'esbuild'
import { launchOptions } from '../scripts/chromium'

type Parks = { venueDataMap: Record<string, { id: number; name: string; description: string }[]> }

declare const app: {
  persistor: import('redux-persist').Persistor
  store: import('@reduxjs/toolkit').Store<Parks>
  writtenKeys: Set<string>
}

// a store with one slice, which merges the parks of each action into its state
const source = `
  import { configureStore } from '@reduxjs/toolkit'
  import { persistStore } from 'redux-persist'
  import { sliceModule } from '@core/state/store/sliceModule'

  export const writtenKeys = new Set()
  const recordKeys = (owner, method, keyIndex) => {
    const write = owner[method]
    owner[method] = function (...given) {
      writtenKeys.add(given[keyIndex])
      return write.apply(this, given)
    }
  }
  recordKeys(Storage.prototype, 'setItem', 0)
  recordKeys(IDBObjectStore.prototype, 'put', 1)

  const reducer = (state = { venueDataMap: {} }, { parks }) => (parks ? { venueDataMap: { ...state.venueDataMap, ...parks } } : state)
  export const store = configureStore({ reducer: sliceModule('poi', reducer, { byVenue: true }).persistedReducer })
  export const persistor = persistStore(store)
`

let script: string
test.beforeAll(async () => {
  const { outputFiles } = await build({
    stdin: { contents: source, resolveDir: '.' },
    resolveExtensions: ['.web.ts', '.ts', '.mjs', '.js'],
    define: { 'process.env.NODE_ENV': '"production"' },
    bundle: true,
    write: false,
    globalName: 'app',
  })
  script = outputFiles[0]!.text
})

/** Starts a new browser, because a running one also returns data that is not on disk yet. */
async function start(profile: string) {
  const browser = await chromium.launchPersistentContext(profile, launchOptions)
  await browser.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }))
  const page = await browser.newPage()
  await page.goto('https://guest.test')
  await page.addScriptTag({ content: script })
  await page.waitForFunction(() => app.persistor.getState().bootstrapped)
  return page
}

/** Waits until everything is stored: the slice's own entry, which lists the venues, is written last. */
const waitForStoredVenue = (page: Page, venueId: string) =>
  page.waitForFunction((id) => localStorage.getItem('persist:poi')?.includes(id), venueId)

const parks = (page: Page) =>
  page.evaluate(() => Object.entries(app.store.getState().venueDataMap).map(([id, points]) => `${id} ${points.length} ${points[0]?.name}`))

test('persists large parks across browser restarts, and writes only those that have changed', async () => {
  const profile = test.info().outputPath('profile')
  const first = await start(profile)
  await first.evaluate(() => {
    const points = Array.from({ length: 1000 }, (_, id) => ({ id, name: `Ride ${id}`, description: 'Up and down. '.repeat(200) }))
    app.store.dispatch({ type: 'loaded', parks: { ZANO_CR: points, ZANO_MV: points, ZANO_AQ: points } })
  })
  await waitForStoredVenue(first, 'ZANO_AQ')
  await first.context().close()

  const second = await start(profile)
  expect(await parks(second)).toEqual(['ZANO_CR 1000 Ride 0', 'ZANO_MV 1000 Ride 0', 'ZANO_AQ 1000 Ride 0'])
  await second.evaluate(() => {
    const [ride, ...others] = app.store.getState().venueDataMap.ZANO_MV!
    app.store.dispatch({ type: 'changed', parks: { ZANO_MV: [{ ...ride!, name: 'Closed' }, ...others], ZANO_KB: [] } })
  })
  await waitForStoredVenue(second, 'ZANO_KB')
  expect(await second.evaluate(() => [...app.writtenKeys])).toEqual(['persist:poi:ZANO_MV', 'persist:poi:ZANO_KB', 'persist:poi'])
  await second.context().close()

  const third = await start(profile)
  expect(await parks(third)).toEqual(['ZANO_CR 1000 Ride 0', 'ZANO_MV 1000 Closed', 'ZANO_AQ 1000 Ride 0', 'ZANO_KB 0 undefined'])
  await third.context().close()
})
