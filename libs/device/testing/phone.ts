import type { AppState } from '../src/appState'
import type { Geofence, GeofenceCrossing, LocationUpdateOptions } from '../src/background'
import type { Photo } from '../src/camera'
import type { Position } from '../src/location'
import type { Network } from '../src/network'
import type { Channel, Push, Shown } from '../src/notifications'
import type { Facility, Permission } from '../src/permission'
import type { Cut } from '../src/photos'
import type { Region } from '../src/region'
import type { Reporters } from '../src/reports'
import type { SignInAnswer } from '../src/signIn'
import type { VideoStatus } from '../src/video'
import { Listeners } from './listeners'
import { ShownPage } from './shownPage'
import { definedTask, tasks } from './tasks'

type Place = Pick<Position, 'latitude' | 'longitude'> & Partial<Position>

type Sent = { id?: string; data: Push['data'] }

type Alert = { title: string; message?: string; choices: string[]; answer: (pressed: number) => void }

type SignIn = Exclude<SignInAnswer, { type: 'success' }> | { type: 'success'; code: string }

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
 * A phone in memory. The modules beside this file answer from it as `src/` does from the real one;
 * tests and browser journeys steer it through `phone`. It needs no test library.
 */
class Phone {
  // life
  state: AppState = 'active'
  readonly stateChanged = new Listeners<[now: AppState, before: AppState]>()
  readonly waiting = new Set<() => void>()

  /** Brings the app to the front or away from it. */
  turn(now: AppState) {
    const before = this.state
    this.state = now
    if (now !== before) this.stateChanged.tell(now, before)
  }

  /** The idle moment that `afterInteractions` waits for. */
  idle() {
    const due = [...this.waiting]
    this.waiting.clear()
    for (const work of due) work()
  }

  // position
  locationIsOn = true
  place: Position | null = null
  readonly moved = new Listeners<[fix: Position]>()

  /** The guest walks there: watches and waiting fixes hear of it. */
  moveTo(place: Place) {
    this.place = toPosition(place)
    this.moved.tell(this.place)
  }

  // background: what is registered, and with what
  /** false: a browser */
  worksWhileClosed = true
  readonly fixTasks = new Map<string, LocationUpdateOptions>()
  readonly pushTasks = new Set<string>()
  fences: Geofence[] = []
  fenceTask: string | null = null

  /** Runs the task with a batch of positions. */
  async deliverFixes(task: string, places: Place[]) {
    await definedTask(tasks.fix, task)({ data: places.map(toPosition), error: null })
  }

  /** The guest crosses the border of a registered fence. */
  async crossFence(identifier: string, type: GeofenceCrossing['type']) {
    const registered = this.fences.some((fence) => fence.identifier === identifier)
    if (!this.fenceTask || !registered) throw new Error(`There is no fence "${identifier}"`)
    await definedTask(tasks.fence, this.fenceTask)({ data: { type, identifier }, error: null })
  }

  /** Hands the task an error in place of positions or a crossing. */
  async failTask(task: string, error: Error) {
    const run = tasks.fix.get(task) ?? definedTask(tasks.fence, task)
    await run({ data: null, error })
  }

  // notifications
  token: string | null = null
  badge = 0
  tray: Push[] = []
  shown: Shown | null = null
  readonly channels = new Map<string, Channel>()
  readonly pushed = new Listeners<[push: Push]>()
  readonly tapped = new Listeners<[]>()
  lastTap: Push | null = null
  private pushes = 0

  private asPush(push: Sent): Push {
    this.pushes += 1
    return { id: `push-${this.pushes}`, ...push }
  }

  /** A push arrives: the app in front hears of it, the one behind has its push tasks run. */
  async deliverPush(sent: Sent) {
    const push = this.asPush(sent)
    const active = this.state === 'active'
    if (!active || this.shown?.list) this.tray.push(push)
    if (active) this.pushed.tell(push)
    else await Promise.all([...this.pushTasks].map((task) => definedTask(tasks.push, task)()))
  }

  /** The guest taps a notification; the tap waits for an app that does not listen yet. */
  tapPush(sent: Sent) {
    this.lastTap = this.asPush(sent)
    this.tapped.tell()
  }

  // alerts: what the guest sees, the newest last
  alerts: Alert[] = []

  /** Presses a choice of the newest alert, which closes it. */
  press(text: string) {
    const pressed = this.alerts.at(-1)?.choices.indexOf(text) ?? -1
    if (pressed < 0) throw new Error(`No alert offers "${text}"`)
    this.alerts.pop()?.answer(pressed)
  }

  // links
  startLink: string | null = null
  hearsLinks = false
  readonly linked = new Listeners<[address: string]>()

  /** The guest follows a link to the app; before the app listens, it is the one that starts it. */
  link(address: string) {
    if (this.hearsLinks) this.linked.tell(address)
    else this.startLink = address
  }

  // outside
  opened: { address: string; how: 'outside' | 'browser' }[] = []
  private readonly missing: string[] = []

  /** No app takes addresses that start like this. */
  cannotOpen(start: string) {
    this.missing.push(start)
  }

  opens(address: string) {
    return !this.missing.some((start) => address.startsWith(start))
  }

  // sign-in
  /** The address of the sign-in page that was last opened; a test can get a real code there. */
  signInPage: string | null = null
  private readonly answersToCome: SignIn[] = []
  private readonly prompts: ((answer: SignIn) => void)[] = []

  /** Answers the sign-in page that is open, else the next one. */
  signIn(answer: SignIn) {
    const prompt = this.prompts.shift()
    if (prompt) prompt(answer)
    else this.answersToCome.push(answer)
  }

  async signInAnswer(): Promise<SignIn> {
    return this.answersToCome.shift() ?? new Promise((answered) => this.prompts.push(answered))
  }

  // reports
  readonly reports: Report[] = []
  reporters: Reporters | null = null

  // permissions: what the guest has allowed, and what he answers to the next question
  readonly permissions: Record<Facility, Permission> = {
    location: 'askable',
    locationAlways: 'askable',
    notifications: 'askable',
    camera: 'askable',
    photos: 'askable',
  }
  readonly answers: Partial<Record<Facility, Permission>> = {}

  // storage
  readonly stored = new Map<string, string>()
  readonly secrets = new Map<string, string>()
  failingStorage: 'read' | 'write' | null = null

  /** From now on `keyValue` and `secureStore` reject. */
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
    this.connectionChanged.tell(this.connection)
  }

  // files, by their plain path
  readonly disk = new Map<string, Uint8Array>()
  readonly served = new Map<string, Served>()
  install = 1

  /** What `download` gets from there. */
  serve(url: string, reply: Partial<Served>) {
    this.served.set(url, { status: 200, headers: {}, bytes: new Uint8Array(), ...reply })
  }

  /** Puts a file into the app's package. */
  builtIn(group: string, file: string, content: string | Uint8Array) {
    this.disk.set(`/package/${group}/${file}`, asBytes(content))
  }

  /** An update of the app on an iPhone: every file has another address now, and its old name. */
  moveFolders() {
    const before = `/app-${this.install}/`
    this.install += 1
    for (const [path, bytes] of [...this.disk]) {
      if (!path.startsWith(before)) continue
      this.disk.delete(path)
      this.disk.set(path.replace(before, `/app-${this.install}/`), bytes)
    }
  }

  // camera
  nextPhoto: Photo = { uri: 'file:///photo.jpg', width: 1200, height: 1600 }
  /** the guest's choice among his photos; nothing if he closes them */
  chosenPhoto: Photo | null = null
  /** what photos were cut to */
  cuts: Cut[] = []
  /** of a cut photo, in Base64; a phone may give none */
  photoData: string | undefined = 'cGhvdG8='
  cameraFails = false
  /** how often the guest has seen its picture begin */
  cameraStarts = 0
  readonly codeSeen = new Listeners<[text: string]>()
  readonly cameraFailed = new Listeners<[]>()

  /** Holds a code before the camera, which reports it again and again before the next drawing. */
  showCode(text: string) {
    for (let report = 0; report < 3; report += 1) this.codeSeen.tell(text)
  }

  /** The camera does not start, or stops. */
  failCamera() {
    this.cameraFails = true
    this.cameraFailed.tell()
  }

  // video: the files of the films that were started and are still drawn
  readonly playing = new Set<string | null>()
  /** what drawn animations were told */
  drawn: ('play' | 'reset')[] = []
  readonly videoChanged = new Listeners<[status: VideoStatus, message?: string]>()

  /** What the players of all drawn films report. */
  video(status: VideoStatus, message?: string) {
    this.videoChanged.tell(status, message)
  }

  // web page
  page = new ShownPage()

  /** false: it has no server for its own pages */
  canServe = true

  mayTurn = false

  /** What the guest would paste. */
  copied = ''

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

  // ids that were handed out
  ids = 0

  /** A new phone, with nothing on it. */
  reset() {
    Object.assign(this, new Phone())
  }
}

export const phone = new Phone()
