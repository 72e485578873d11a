import { later } from '@core/brand/coreComponents'
import { lateIcon } from '@core/brand/Icons'

/** Fetches what lies behind the first screen, in the order in which a guest gets there. */
export async function fetchLaterFiles() {
  try {
    const [{ laterStacks }] = await Promise.all([later.load(), lateIcon.load()])
    for (const { load } of Object.values(laterStacks)) await load()
  } catch {
    // what has not come is fetched again when it is drawn
  }
}
