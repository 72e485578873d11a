import { spawnSync } from 'node:child_process'
import { cpSync, mkdirSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { gzipSync } from 'node:zlib'
import { type Browser, chromium } from '@playwright/test'
import { expo } from '../app.json'
import { startPlatform } from '../services/platform'
import { baseUrl } from '../services/settings'
import { launchOptionsFor } from './chromium'

const limit = 2
const rounds = 15
const slowdown = 4

const bareFolder = '.expo/bare'

/** One line of text, made by the very toolchain of the app: no page of it can be faster. */
function writeBarePage() {
  mkdirSync(`${bareFolder}/src`, { recursive: true })
  for (const file of ['babel.config.js', 'tailwind.config.js', 'global.css', '.env.example']) cpSync(file, `${bareFolder}/${file}`)
  cpSync('metro.config.js', `${bareFolder}/metro.app.js`)

  const experiments = { ...expo.experiments, baseUrl: '/bare' }
  const files = {
    'package.json': JSON.stringify({ main: 'src/index.tsx' }),
    'app.json': JSON.stringify({
      expo: { name: 'bare', slug: 'bare', userInterfaceStyle: 'light', web: { bundler: 'metro', output: 'single' }, experiments },
    }),
    'metro.config.js': `module.exports = { ...require('./metro.app'), watchFolders: [${JSON.stringify(resolve('node_modules'))}] }`,
    'src/index.tsx': `
      import '../global.css'
      import { registerRootComponent } from 'expo'
      import { Text } from 'react-native'
      registerRootComponent(() => <Text role="button" className="flex-1">Start</Text>)`,
  }
  for (const [file, text] of Object.entries(files)) writeFileSync(`${bareFolder}/${file}`, text)
}

function build(folder: string, output: string) {
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_DOTENV: '1' }
  const command = [resolve('node_modules/expo/bin/cli'), 'export', '-p', 'web', '--output-dir', resolve(output)]
  const { status } = spawnSync(process.execPath, command, { cwd: folder, env, stdio: ['ignore', 'ignore', 'inherit'] })
  if (status !== 0) process.exit(1)
}

// the page speaks up by itself: to be asked, it would have to load the test tool's scripts while it is measured
const mark = 'first screen: '
const watch = `(function look() {
  if (document.querySelector('[role=button]')?.checkVisibility()) console.log('${mark}' + performance.now())
  else requestAnimationFrame(look)
})()`

/** A first visit: the milliseconds from navigation to the first button on the screen, and the scripts that it took. */
async function visit(browser: Browser, path: string) {
  const page = await browser.newPage({ baseURL: baseUrl, viewport: { width: 390, height: 844 } })
  const scripts: Promise<Buffer>[] = []
  page.on('response', (response) => response.request().resourceType() === 'script' && scripts.push(response.body()))

  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  await page.addInitScript(watch)
  const screen = page.waitForEvent('console', (message) => message.text().startsWith(mark))
  await page.goto(path, { waitUntil: 'commit' })
  const time = Number((await screen).text().slice(mark.length))
  const seen = { time, script: Buffer.concat(await Promise.all(scripts)) }
  await page.context().close()
  return seen
}

type Visit = Awaited<ReturnType<typeof visit>>

const median = (visits: Visit[]) => visits.map(({ time }) => time).sort((a, b) => a - b)[Math.floor(visits.length / 2)] ?? Number.NaN

function row(visits: Visit[]) {
  const script = visits[0]?.script ?? Buffer.alloc(0)
  const kilobytes = (body: Buffer) => Math.round(body.length / 1000)
  return { 'first screen (ms)': Math.round(median(visits)), 'script (kB)': kilobytes(script), 'gzip (kB)': kilobytes(gzipSync(script)) }
}

async function bench() {
  build('.', 'dist')
  writeBarePage()
  build(bareFolder, 'dist/bare')

  const platform = await startPlatform(0)
  const browser = await chromium.launch(launchOptionsFor(platform.origin))
  const app: Visit[] = []
  const bare: Visit[] = []
  // in turns, so that a busy moment of the machine meets both
  for (let round = 0; round < rounds; round++) {
    app.push(await visit(browser, '/'))
    bare.push(await visit(browser, '/bare/index.html'))
  }
  await browser.close()
  platform.stop()

  console.table({ 'this app': row(app), 'a bare page': row(bare) })
  const factor = median(app) / median(bare)
  console.log(`The app takes ${factor.toFixed(2)} times as long as a bare page; at most ${limit} is fine.`)
  if (!(factor <= limit)) process.exitCode = 1
}

bench()
