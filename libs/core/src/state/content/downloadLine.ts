import { afterFirstPicture } from '@core/state/store/firstPicture'
import { afterPaint } from '@device/appState'
import { untilQuiet } from '@device/inTime'

type Waiting = { venueId: string; start: () => void }

const places = 2
let taken = 0
const line: Waiting[] = []

/** So long after it was asked for, in ms, a file waits for no request any more. */
const patience = 2000

/** What a new screen asks for, it asks for when it can be seen; that is before the second picture. */
async function untilAsked() {
  await afterFirstPicture()
  await new Promise<void>((asked) => void afterPaint(() => void afterPaint(asked)))
}

/** Of two at a time, and after all requests for content: a slow network has room for little. Those of the venue that the guest is in come first. */
export async function takeTurn<Result>(venueId: string, activeVenueId: () => string, download: () => Promise<Result>): Promise<Result> {
  const asked = Date.now()
  // who stands in the line has waited meanwhile
  const othersHaveAsked = untilAsked()
  if (taken < places) taken += 1
  else await new Promise<void>((start) => line.push({ venueId, start }))
  try {
    await othersHaveAsked
    await untilQuiet(asked + patience - Date.now())
    return await download()
  } finally {
    const active = activeVenueId()
    const next = line.find((waiting) => waiting.venueId === active) ?? line[0]
    if (next) {
      line.splice(line.indexOf(next), 1)
      next.start()
    } else taken -= 1
  }
}
