import { runInNewContext } from 'node:vm'
import { delay } from '@device/delay'
import { GEO_LOCATION_OVERRIDE_SCRIPT, positionScript, SAFE_AREA_INSETS_OVERRIDE_SCRIPT, safeAreaInsetsScript } from './pageScripts'

const here = { latitude: 48.5, longitude: -3.25 }
const there = { latitude: 49, longitude: 2, accuracy: 30 }

/** A fake page that records what its callbacks receive. Callbacks run asynchronously, as in a browser. */
function openPage() {
  const received: string[] = []
  const page = Object.assign(new EventTarget(), {
    navigator: {},
    CustomEvent,
    setTimeout,
    window: {},
    got: (label: string) => (result: { coords?: typeof there; message?: string }) =>
      received.push(`${label} ${result.message ?? `${result.coords?.latitude} ±${result.coords?.accuracy}`}`),
  })
  page.window = page
  const run = (script: string) => runInNewContext(script, page)
  const listen = async (script: string) => {
    received.length = 0
    run(script)
    expect(received).toEqual([])
    await delay(1)
    return [...received]
  }
  // the web view runs the script twice in each page
  expect([run(GEO_LOCATION_OVERRIDE_SCRIPT), run(GEO_LOCATION_OVERRIDE_SCRIPT)]).toEqual([true, true])
  return { page, run, listen }
}

test("a page gets the app's positions until they become unavailable", async () => {
  const { run, listen } = openPage()
  const ask = `navigator.geolocation.getCurrentPosition(got('once'), got('once'))`
  const watch = (label: string) => `navigator.geolocation.watchPosition(got('${label}'), got('${label}'))`

  expect(await listen(`${ask}; ${watch('watch')}; ${watch('gone')}; navigator.geolocation.clearWatch(2)`)).toEqual([])
  expect(await listen(positionScript(here))).toEqual(['once 48.5 ±10', 'watch 48.5 ±10'])
  expect(await listen(positionScript(there))).toEqual(['watch 49 ±30'])
  expect(await listen(`${ask}; ${watch('second')}`)).toEqual(['once 49 ±30', 'second 49 ±30'])

  expect(await listen(positionScript('UNAVAILABLE'))).toEqual(['watch Position unavailable', 'second Position unavailable'])
  expect(await listen(positionScript(here))).toEqual([])
  expect(await listen(`${ask}; navigator.geolocation.getCurrentPosition(got('no error callback'))`)).toEqual(['once Position unavailable'])
  expect(run(positionScript(here))).toBe(true)
})

test('a page is notified of the safe area insets and can read them later', () => {
  const { page, run } = openPage()
  run(SAFE_AREA_INSETS_OVERRIDE_SCRIPT)
  expect(run('window.__zuSafeAreaInsets')).toBeNull()

  const received: unknown[] = []
  page.addEventListener('zusafeareainsetschange', (event) => received.push((event as CustomEvent).detail))
  const insets = { top: 47, right: 0, bottom: 34, left: 0 }
  run(safeAreaInsetsScript(insets))
  run(SAFE_AREA_INSETS_OVERRIDE_SCRIPT)
  expect(received).toEqual([insets])
  expect(run('window.__zuSafeAreaInsets')).toEqual(insets)
})
