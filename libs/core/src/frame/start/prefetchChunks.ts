// it tells `lazyCore` where the components are
import './BrandShell'
import { lazyCore } from '@core/brand/coreComponents'
import { lazyIcon } from '@core/brand/Icons'
import { loadContentClient } from '@core/state/session/callPlatform'
import { dedupe, isInFlight } from '@core/state/store/dedupe'
import { waitForFirstPaint } from '@core/state/store/firstPaint'
import { afterInteractions } from '@device/appState'

const flight = 'laterFiles'

export const isPrefetching = () => isInFlight(flight)

/** Fetches what lies behind the first screen, in the order in which a guest gets there. What fails is fetched again when it is drawn. */
export const prefetchChunks = () => dedupe(flight, () => fetchInOrder().catch(() => {}))

async function fetchInOrder() {
  const { lazyPages, lazyStacks } = await lazyCore.load()
  await waitForFirstPaint()
  await new Promise<void>((idle) => void afterInteractions(idle))
  await Promise.all([lazyIcon.load(), loadContentClient()])
  for (const { load } of Object.values({ ...lazyPages, ...lazyStacks })) await load()
}
