import { spawn } from 'node:child_process'
import { setTimeout as pause } from 'node:timers/promises'

const port = 8081
const address = `http://localhost:${port}`

const answers = () => fetch(address).then(Boolean, () => false)

const expoSettings = {
  ...process.env,
  EXPO_OFFLINE: '1',
  // else it fetches a debugger's window that nobody asked for
  EXPO_UNSTABLE_HEADLESS: '1',
}

/** For a person at a terminal. Expo would do it too, but only with the terminal to itself. */
function openBrowser() {
  if (!process.stdout.isTTY || process.env.BROWSER === 'none') return
  const openers: Record<string, string> = { darwin: 'open', win32: 'explorer' }
  spawn(openers[process.platform] ?? 'xdg-open', [address], { stdio: 'ignore' }).on('error', () => {})
}

async function start() {
  if (await answers()) throw new Error(`Port ${port} is taken: does the app run already?`)

  const platform = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
    env: { ...process.env, DEVELOPMENT_SERVER: address },
    stdio: 'inherit',
  })
  const expo = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--localhost', '--port', `${port}`], {
    env: expoSettings,
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  const both = [platform, expo]

  let isEnding = false
  const end = () => {
    isEnding = true
    for (const child of both) child.kill()
  }
  process.on('SIGINT', end).on('SIGTERM', end)
  for (const child of both)
    child.on('exit', (code) => {
      if (!isEnding) process.exitCode = code || 1
      end()
    })

  // what Expo says on its way up matters only if it does not get there
  let greeting = ''
  let isUp = false
  for (const stream of [expo.stdout, expo.stderr])
    stream.on('data', (text) => {
      if (isUp) process.stdout.write(text)
      else greeting += text
    })

  while (!isUp && !isEnding) {
    await pause(200)
    isUp = await answers()
  }
  if (isUp) {
    console.log(`The app runs at ${address}. It is compiled when first opened, which takes some seconds.`)
    openBrowser()
  } else if (expo.exitCode) console.error(greeting)
}

start().catch((error) => {
  console.error(error.message)
  process.exitCode = 1
})
