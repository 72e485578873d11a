import type { AppState } from '../src/appState'
import type { Geofence, GeofenceCrossing, LocationUpdateOptions } from '../src/background'
import type { Photo } from '../src/camera'
import type { Position } from '../src/location'
import type { Network } from '../src/network'
import type { Channel, PresentationOptions, Push } from '../src/notifications'
import type { DevicePermission, Permission } from '../src/permission'
import type { CropOptions } from '../src/photos'
import type { Region } from '../src/region'
import type { Reporters } from '../src/reports'
import type { SignInResult } from '../src/signIn'
import type { VideoStatus } from '../src/video'
import { Listeners } from './listeners'
import { ShownPage } from './shownPage'
import { definedTask, tasks } from './tasks'

type Place = Pick<Position, 'latitude' | 'longitude'> & Partial<Position>

type Sent = { id?: string; data: Push['data'] }

type Alert = { title: string; message?: string; choices: string[]; answer: (pressed: number) => void }

type SignIn = Exclude<SignInResult, { type: 'success' }> | { type: 'success'; code: string }

type Report =
  | { event: string; values: Record<string, unknown> }
  | { attributes: Record<string, string> }
  | { line: string }
  | { error: Error; name: string }

const toPosition = (place: Place): Position => ({ accuracy: 10, altitude: null, heading: null, speed: null, time: Date.now(), ...place })

type Served = { status: number; headers: Record<string, string>; bytes: Uint8Array }

export const asBytes = (content: string | Uint8Array) => (typeof content === 'string' ? new TextEncoder().encode(content) : content)

const connections = {
  online: { connected: true, reachable: true, type: 'wifi' },
  offline: { connected: false, reachable: false, type: 'none' },
}

/**
 * An in-memory phone. The modules in this folder use it as those in `src/` use the real one, and tests control it through `phone`. It does
 * not depend on a test library.
 */
class Phone {
  // app state
  state: AppState = 'active'
  readonly stateChanged = new Listeners<[now: AppState, before: AppState]>()
  readonly idleWork = new Set<() => void>()

  /** Sets the app's state, and notifies listeners if it has changed. */
  setAppState(now: AppState) {
    const before = this.state
    this.state = now
    if (now !== before) this.stateChanged.notify(now, before)
  }

  /** Runs the work that `afterInteractions` has scheduled. */
  idle() {
    const due = [...this.idleWork]
    this.idleWork.clear()
    for (const work of due) work()
  }

  // position
  locationIsOn = true
  place: Position | null = null
  readonly moved = new Listeners<[fix: Position]>()

  /** Moves the guest, and reports the position to watches and pending requests. */
  moveTo(place: Place) {
    this.place = toPosition(place)
    this.moved.notify(this.place)
  }

  // background tasks that are registered, and their options
  /** false: as in a browser */
  supportsBackgroundTasks = true
  readonly locationTasks = new Map<string, LocationUpdateOptions>()
  readonly pushTasks = new Set<string>()
  geofences: Geofence[] = []
  geofenceTask: string | null = null

  /** Runs the task with a batch of positions. */
  async deliverPositions(task: string, places: Place[]) {
    await definedTask(tasks.fix, task)({ data: places.map(toPosition), error: null })
  }

  /** Reports to the task that the guest has crossed the border of a registered geofence. Ignores its `notifyOnEnter` and `notifyOnExit`. */
  async crossGeofence(identifier: string, type: GeofenceCrossing['type']) {
    const registered = this.geofences.some((fence) => fence.identifier === identifier)
    if (!this.geofenceTask || !registered) throw new Error(`No geofence "${identifier}" is registered`)
    await definedTask(tasks.fence, this.geofenceTask)({ data: { type, identifier }, error: null })
  }

  /** Passes an error to the task, instead of positions or a crossing. */
  async failTask(task: string, error: Error) {
    const run = tasks.fix.get(task) ?? definedTask(tasks.fence, task)
    await run({ data: null, error })
  }

  // notifications
  /** the push token; null while none is available */
  token: string | null = null
  badge = 0
  tray: Push[] = []
  /** how pushes are presented while the app is in the foreground */
  shown: PresentationOptions | null = null
  readonly channels = new Map<string, Channel>()
  readonly pushed = new Listeners<[push: Push]>()
  readonly tapped = new Listeners<[]>()
  lastTap: Push | null = null
  private pushes = 0

  private asPush(push: Sent): Push {
    this.pushes += 1
    return { id: `push-${this.pushes}`, ...push }
  }

  /** Delivers a push. An active app is notified, and one in the background runs its push tasks. */
  async deliverPush(sent: Sent) {
    const push = this.asPush(sent)
    const active = this.state === 'active'
    if (!active || this.shown?.list) this.tray.push(push)
    if (active) this.pushed.notify(push)
    else await Promise.all([...this.pushTasks].map((task) => definedTask(tasks.push, task)()))
  }

  /** Taps a notification. If the app is not listening yet, it receives the tap later. */
  tapPush(sent: Sent) {
    this.lastTap = this.asPush(sent)
    this.tapped.notify()
  }

  // alerts: those on the screen, the newest last
  alerts: Alert[] = []

  /** Presses a choice of the newest alert, which closes it. */
  press(text: string) {
    const pressed = this.alerts.at(-1)?.choices.indexOf(text) ?? -1
    if (pressed < 0) throw new Error(`No alert offers "${text}"`)
    this.alerts.pop()?.answer(pressed)
  }

  // links
  startLink: string | null = null
  hasLinkListener = false
  readonly linked = new Listeners<[url: string]>()

  /** Opens a link to the app. If the app is not listening yet, this is the link that starts it. */
  link(url: string) {
    if (this.hasLinkListener) this.linked.notify(url)
    else this.startLink = url
  }

  // other apps
  /** URLs that the app has opened in another app ("outside") or in the in-app browser */
  opened: { url: string; how: 'outside' | 'browser' }[] = []
  private readonly unsupportedPrefixes: string[] = []

  /** From now on, no app can open URLs that start with this text. */
  cannotOpen(prefix: string) {
    this.unsupportedPrefixes.push(prefix)
  }

  opens(url: string) {
    return !this.unsupportedPrefixes.some((prefix) => url.startsWith(prefix))
  }

  // sign-in
  /** The URL of the sign-in page that was last opened. Tests request it to get a real authorisation code. */
  signInPage: string | null = null
  private readonly nextSignIns: SignIn[] = []
  private readonly openSignIns: ((answer: SignIn) => void)[] = []

  /** Completes the sign-in page that is open, or else the next one. */
  signIn(answer: SignIn) {
    const complete = this.openSignIns.shift()
    if (complete) complete(answer)
    else this.nextSignIns.push(answer)
  }

  async signInAnswer(): Promise<SignIn> {
    return this.nextSignIns.shift() ?? new Promise((resolve) => this.openSignIns.push(resolve))
  }

  // reports, recorded until the app sets its own `reporters`
  readonly reports: Report[] = []
  reporters: Reporters | null = null

  // permissions: the current ones, and what the guest will answer when prompted
  readonly permissions: Record<DevicePermission, Permission> = {
    location: 'askable',
    locationAlways: 'askable',
    notifications: 'askable',
    camera: 'askable',
    photos: 'askable',
  }
  readonly answers: Partial<Record<DevicePermission, Permission>> = {}

  // storage: the entries of `keyValue` and of `secureStore`
  readonly stored = new Map<string, string>()
  readonly secrets = new Map<string, string>()
  failingStorage: 'read' | 'write' | null = null

  /** Makes `keyValue` and `secureStore` reject from now on. */
  failStorage(what: 'read' | 'write') {
    this.failingStorage = what
  }

  // network
  connection: Network = connections.online
  readonly connectionChanged = new Listeners<[now: Network]>()

  get network(): Network {
    return this.connection
  }

  set network(now: Network | 'online' | 'offline') {
    this.connection = typeof now === 'string' ? connections[now] : now
    this.connectionChanged.notify(this.connection)
  }

  // files by their plain path, and replies to `download` by their URL
  readonly disk = new Map<string, Uint8Array>()
  readonly served = new Map<string, Served>()
  /** part of the folders' paths; changes with `moveFolders` */
  folderVersion = 1

  /** Sets the reply that `download` gets for this URL. */
  serve(url: string, reply: Partial<Served>) {
    this.served.set(url, { status: 200, headers: {}, bytes: new Uint8Array(), ...reply })
  }

  /** Adds a file to the app's package, for `builtInText(group, file)`. */
  builtIn(group: string, file: string, content: string | Uint8Array) {
    this.disk.set(`/package/${group}/${file}`, asBytes(content))
  }

  /** Simulates an app update on iOS: the folders move, so all files have a new path. */
  moveFolders() {
    const before = `/app-${this.folderVersion}/`
    this.folderVersion += 1
    for (const [path, bytes] of [...this.disk]) {
      if (!path.startsWith(before)) continue
      this.disk.delete(path)
      this.disk.set(path.replace(before, `/app-${this.folderVersion}/`), bytes)
    }
  }

  // camera
  nextPhoto: Photo = { uri: 'file:///photo.jpg', width: 1200, height: 1600 }
  /** the photo that the guest picks; null if they close the picker */
  chosenPhoto: Photo | null = null
  /** the options of all calls to `cropPhoto` */
  crops: CropOptions[] = []
  /** the Base64 text of a cropped photo; some phones return none */
  photoData: string | undefined = 'cGhvdG8='
  cameraFails = false
  /** how often the camera has started */
  cameraStarts = 0
  readonly codeSeen = new Listeners<[text: string]>()
  readonly cameraFailed = new Listeners<[]>()

  /** Shows a code to the camera, which reports it several times before the next render. */
  showCode(text: string) {
    for (let report = 0; report < 3; report += 1) this.codeSeen.notify(text)
  }

  /** Makes the camera fail, now and whenever it starts. */
  failCamera() {
    this.cameraFails = true
    this.cameraFailed.notify()
  }

  // video: the files that are playing
  readonly playing = new Set<string | null>()
  /** the calls to all Lottie animations */
  animationCalls: ('play' | 'reset')[] = []
  readonly videoChanged = new Listeners<[status: VideoStatus, message?: string]>()

  /** Makes all mounted videos report this status. */
  video(status: VideoStatus, message?: string) {
    this.videoChanged.notify(status, message)
  }

  // web page
  page = new ShownPage()

  /** false: as in a browser without service workers */
  supportsLocalServer = true

  isRotationAllowed = false

  /** The text in the clipboard. */
  clipboard = ''

  // region
  setting: Region = {
    languages: ['en-US'],
    metric: false,
    temperature: 'fahrenheit',
    clock24: false,
    timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  }

  get region(): Region {
    return this.setting
  }

  set region(changes: Partial<Region>) {
    this.setting = { ...this.setting, ...changes }
  }

  /** how many ids `uuid` has created */
  ids = 0

  /** Resets everything to a new, empty phone, except for the defined background tasks (`tasks.ts`). */
  reset() {
    Object.assign(this, new Phone())
  }
}

export const phone = new Phone()
