import { spawn } from 'node:child_process'
import { setTimeout as delay } from 'node:timers/promises'

const port = 8081
const url = `http://localhost:${port}`

const isRunning = () => fetch(url).then(Boolean, () => false)

const expoSettings = {
  ...process.env,
  EXPO_OFFLINE: '1',
  // otherwise Expo downloads and opens a debugger window
  EXPO_UNSTABLE_HEADLESS: '1',
}

/** Expo opens a browser only if it has the terminal for itself. */
function openBrowser() {
  if (!process.stdout.isTTY || process.env.BROWSER === 'none') return
  const commands: Record<string, string> = { darwin: 'open', win32: 'explorer' }
  spawn(commands[process.platform] ?? 'xdg-open', [url], { stdio: 'ignore' }).on('error', () => {})
}

async function start() {
  if (await isRunning()) throw new Error(`Port ${port} is in use. Is the app already running?`)

  const platform = spawn(process.execPath, ['--import', 'tsx', 'services/main.ts'], {
    env: { ...process.env, DEVELOPMENT_SERVER: url },
    stdio: 'inherit',
  })
  const expo = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', '--localhost', '--port', `${port}`], {
    env: expoSettings,
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  const processes = [platform, expo]

  let isStopping = false
  const stop = () => {
    isStopping = true
    for (const child of processes) child.kill()
  }
  process.on('SIGINT', stop).on('SIGTERM', stop)
  for (const child of processes)
    child.on('exit', (code) => {
      if (!isStopping) process.exitCode = code || 1
      stop()
    })

  // Expo's output while it starts is printed only if it fails
  let startOutput = ''
  let isReady = false
  for (const stream of [expo.stdout, expo.stderr])
    stream.on('data', (text) => {
      if (isReady) process.stdout.write(text)
      else startOutput += text
    })

  while (!isReady && !isStopping) {
    await delay(200)
    isReady = await isRunning()
  }
  if (isReady) {
    console.log(`The app runs at ${url}. The first page load compiles it, which takes some seconds.`)
    openBrowser()
  } else if (expo.exitCode) console.error(startOutput)
}

start().catch((error) => {
  console.error(error.message)
  process.exitCode = 1
})
