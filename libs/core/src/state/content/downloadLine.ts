import { untilQuiet } from '@device/inTime'

type Waiting = { venueId: string; start: () => void }

const places = 2
let taken = 0
const line: Waiting[] = []

/** A request that is never answered holds no picture back for longer than this, in ms. */
const patience = 4000

/** Of two at a time, and after all requests for content: a slow network has room for little. Those of the venue that the guest is in come first. */
export async function takeTurn<Result>(venueId: string, activeVenueId: () => string, download: () => Promise<Result>): Promise<Result> {
  if (taken < places) taken += 1
  else await new Promise<void>((start) => line.push({ venueId, start }))
  try {
    await untilQuiet(patience)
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
