// registers the module that `lazyCore` loads components from
import './BrandShell'
import { lazyCore } from '@core/brand/coreComponents'
import { lazyIcon } from '@core/brand/Icons'
import { loadContentClient } from '@core/state/session/callPlatform'
import { dedupe, isInFlight } from '@core/state/store/dedupe'
import { waitForFirstPaint } from '@core/state/store/firstPaint'
import { afterInteractions } from '@device/appState'

const dedupeKey = 'laterFiles'

export const isPrefetching = () => isInFlight(dedupeKey)

/** Preloads the code of later screens, in the order in which guests usually open them. If that fails, it loads when the screen opens. */
export const prefetchChunks = () => dedupe(dedupeKey, () => fetchInOrder().catch(() => {}))

async function fetchInOrder() {
  const { lazyPages, lazyStacks } = await lazyCore.load()
  await waitForFirstPaint()
  await new Promise<void>((resolve) => void afterInteractions(resolve))
  await Promise.all([lazyIcon.load(), loadContentClient()])
  for (const { load } of Object.values({ ...lazyPages, ...lazyStacks })) await load()
}
