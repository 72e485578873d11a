import { afterFirstPicture } from '@core/state/store/firstPicture'
import { afterPaint } from '@device/appState'
import { untilQuiet } from '@device/inTime'

type Waiting = { venueId: string; fileType?: string; start: () => void }

const places = 2
const underWay = new Set<Waiting>()
const line: Waiting[] = []

/** So long after it was asked for, in ms, a file waits for no request any more. */
const patience = 2000

/** What a new screen asks for, it asks for when it can be seen; that is before the second picture. */
async function untilOthersHaveAsked() {
  const asked = Date.now()
  await afterFirstPicture()
  await new Promise<void>((painted) => void afterPaint(() => void afterPaint(painted)))
  await untilQuiet(asked + patience - Date.now())
}

const isFilm = ({ fileType }: Waiting) => fileType === 'mp4'

/** Signs are there in no time. A film takes as long as many pictures, and lies over one: it leaves a place to what is asked for meanwhile. */
function startNext(activeVenueId: string) {
  const weight = (file: Waiting) => (isFilm(file) ? 2 : file.fileType === 'svg' ? 0 : 1)
  const rank = (file: Waiting) => (file.venueId === activeVenueId ? 0 : 3) + weight(file)
  while (underWay.size < places) {
    const hasFilm = [...underWay].some(isFilm)
    const [next] = line.filter((file) => !hasFilm || !isFilm(file)).sort((one, other) => rank(one) - rank(other))
    if (!next) return
    line.splice(line.indexOf(next), 1)
    underWay.add(next)
    next.start()
  }
}

/** Of two at a time, and after all requests for content: a slow network has room for little. Those of the venue that the guest is in come first. */
export async function takeTurn<Result>(
  file: Pick<Waiting, 'venueId' | 'fileType'>,
  activeVenueId: () => string,
  download: () => Promise<Result>,
): Promise<Result> {
  await untilOthersHaveAsked()
  const waiting: Waiting = { ...file, start() {} }
  const started = new Promise<void>((start) => Object.assign(waiting, { start }))
  line.push(waiting)
  // those that were asked for together join in the same moment
  setTimeout(() => startNext(activeVenueId()))
  await started
  try {
    return await download()
  } finally {
    underWay.delete(waiting)
    startNext(activeVenueId())
  }
}
