// it tells `later` where the components are
import './BrandShell'
import { later } from '@core/brand/coreComponents'
import { lateIcon } from '@core/brand/Icons'
import { loadContentClient } from '@core/state/session/callPlatform'
import { afterFirstPicture } from '@core/state/store/firstPicture'
import { isInFlight, oneFlight } from '@core/state/store/oneFlight'
import { afterInteractions } from '@device/appState'

const flight = 'laterFiles'

export const areLaterFilesComing = () => isInFlight(flight)

/** Fetches what lies behind the first screen, in the order in which a guest gets there. What fails is fetched again when it is drawn. */
export const fetchLaterFiles = () => oneFlight(flight, () => fetchInOrder().catch(() => {}))

async function fetchInOrder() {
  const { laterPages, laterStacks } = await later.load()
  await afterFirstPicture()
  await new Promise<void>((idle) => void afterInteractions(idle))
  await Promise.all([lateIcon.load(), loadContentClient()])
  for (const { load } of Object.values({ ...laterPages, ...laterStacks })) await load()
}
