// Runs the real app without a phone: the bundle of a build on React Native's own renderer. Only native code is replaced, by the mocks in
// this folder, which respond like the packages' native code.

import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as delay } from 'node:timers/promises'
import { Script } from 'node:vm'
import { type Engine, startEngine } from './engine'
import { files } from './files'
import { keyValue } from './keyValue'
import { type Fence, location, type Place, walk } from './location'
import { network } from './network'
import { notifications, push } from './notifications'
import { startRenderer } from './renderer'
import { secureStore } from './secureStore'
import { signIn } from './signIn'
import { systemModules } from './systemModules'
import { tasks } from './tasks'
import { ui } from './ui'

type Options = {
  system: 'android' | 'ios'
  /** The folder of an exported build, without bytecode. */
  build: string
  /** Handles the app's requests. */
  handleRequest: (url: string, init: RequestInit) => Promise<Response>
  /** Signs the guest in on the page that the app opens in a browser. Resolves with the URL that leads back to the app. */
  visit: (page: string) => Promise<string>
}

/** What remains on the phone when the app ends. */
export type PersistedState = {
  system: Options['system']
  folder: string
  /** the entries of plain storage */
  rows: Map<string, string>
  secrets: Map<string, { value: string; accessible: number }>
  /** the granted permissions */
  allowed: Set<string>
  /** the registered background tasks: for geofences, positions or pushes */
  tasks: Map<string, { fences?: Fence[]; isFollowing?: boolean; isForPushes?: boolean }>
  place: Place
  /** the badge on the app's icon */
  badge: number
  /** iOS only: the phone was restarted and not unlocked since, so plain and secure storage are unreadable */
  isLocked: boolean
}

/** An event for one of the app's background tasks. */
export type Delivery = [task: string, data: object]

type State = 'active' | 'inactive' | 'background'

/** The running app, as the mocks see it. */
export type App = Engine &
  Options & {
    persisted: PersistedState
    state: () => State
    setState: (next: State) => void
    /** the link that has opened the latest window */
    initialLink: () => string | null
    deliver: (...delivery: Delivery) => void
  }

const waitTimeoutMs = 30_000

/** Creates a phone on which the app has never run. */
export function newPhone(options: Options, place: Place) {
  const scripts = join(options.build, '_expo/static/js', options.system)
  const [file = ''] = readdirSync(scripts)
  const bundle = new Script(readFileSync(join(scripts, file), 'utf8'), { filename: `${options.system}.js` })

  const folder = mkdtempSync(join(tmpdir(), 'phone-'))
  for (const name of ['cache', 'documents']) mkdirSync(join(folder, name))
  const persisted: PersistedState = {
    system: options.system,
    folder,
    place,
    rows: new Map(),
    secrets: new Map(),
    allowed: new Set(),
    tasks: new Map(),
    badge: 0,
    isLocked: false,
  }
  const errors: string[] = []
  let running: ReturnType<typeof start> | undefined

  function start(initialState: State) {
    const engine = startEngine(errors)
    const screen = startRenderer(engine)
    const backgroundTasks = tasks(engine, persisted)
    let state = initialState
    let initialLink: string | null = null
    let rootTag = 1
    const app: App = {
      ...options,
      ...engine,
      persisted,
      state: () => state,
      setState(next) {
        state = next
        engine.emitDeviceEvent('appStateDidChange', { app_state: next })
      },
      initialLink: () => initialLink,
      deliver: backgroundTasks.deliver,
    }
    const render = () => engine.call('AppRegistry', 'runApplication', 'main', { rootTag, initialProps: {} })
    function openWindow(link: string) {
      const previous = rootTag
      initialLink = link
      rootTag += 10
      render()
      return () => engine.runGuarded(engine.globals.RN$stopSurface as () => void, previous)
    }
    const { isStill, modules } = ui(app)
    const mocks = [systemModules, keyValue, secureStore, files, network, location, notifications, signIn]
    Object.assign(engine.modules, screen.modules, backgroundTasks.modules, modules, ...mocks.map((mock) => mock(app)))
    engine.run(bundle)
    // iOS also renders an app that it starts for a background task
    if (initialState === 'active' || options.system === 'ios') render()
    return { ...engine, ...backgroundTasks, ...screen, isStill, setState: app.setState, openWindow }
  }

  async function until(what: string, holds: (app: ReturnType<typeof start>) => boolean) {
    const end = Date.now() + waitTimeoutMs
    while (!running || !holds(running)) {
      await delay(20)
      if (Date.now() < end) continue
      const facts = { shown: running?.texts(), errors, withoutMock: [...(running?.missing ?? [])] }
      throw new Error(`Timed out waiting until ${what}: ${JSON.stringify(facts, null, 2)}`)
    }
  }

  function close() {
    running?.stop()
    running = undefined
  }

  /** Like a phone, starts the closed app in the background to deliver events to its tasks, and closes it when these are finished. */
  async function runWhileClosed(deliveries: Delivery[]) {
    close()
    running = start('background')
    for (const delivery of deliveries) running.deliver(...delivery)
    await until('the tasks are finished', (app) => app.areFinished())
    close()
  }

  return {
    /** Errors that the app has logged or not caught. */
    errors,
    persisted,
    open() {
      running = start('active')
    },
    /** Restarts the phone and opens the app. Before that, iOS may start it in the background while the phone is still locked. */
    async restart() {
      close()
      if (options.system === 'android') {
        running = start('active')
        return
      }
      persisted.isLocked = true
      // the package reads its tasks when the app starts, and finds none on a locked phone
      persisted.tasks.clear()
      running = start('background')
      // the app must wait until storage is readable; within this time, an app that does not wait would start without its data
      await delay(1000)
      persisted.isLocked = false
      running.setState('active')
    },
    /** Opens a link to the app while it is running. */
    follow: (url: string) => running?.emitDeviceEvent('url', { url: url }),
    /** Android only: opens a link in a new window while the script keeps running. Returns a function that closes the previous window. */
    openWindow: (link: string) => running?.openWindow(link),
    until,
    /** Waits until the text or label is shown. */
    shows: (text: string) => until(`"${text}" is shown`, (app) => app.shows(text)),
    /** Presses as soon as the label is there and all animations have ended. */
    press: (label: string) => until(`"${label}" can be pressed`, (app) => app.isStill() && app.press(label)),
    /** Taps the first label, and quickly afterwards the second one, which the first tap has put in its place. */
    async doubleTap(label: string, next: string) {
      const time = performance.now()
      await until(`"${label}" can be tapped`, (app) => app.isStill() && app.tap(label, time))
      await until(`"${next}" can be tapped`, (app) => app.tap(next, time + 200))
    },
    type: (label: string, text: string) => until(`"${label}" can be edited`, (app) => app.type(label, text)),
    walkWhileClosed: (to: Place) => runWhileClosed(walk(persisted, to)),
    pushWhileClosed: () => runWhileClosed(push(persisted)),
    throwAway() {
      close()
      rmSync(folder, { recursive: true })
    },
  }
}
