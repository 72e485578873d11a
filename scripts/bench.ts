import { startPlatform } from '../services/platform'
import { buildGuidePage, measureGuide } from './benchGuide'
import { build, buildEmptyPage } from './benchPage'
import { measureStart } from './benchStart'
import { startVisits } from './benchVisit'

async function bench() {
  build('.', 'dist')
  buildEmptyPage()
  buildGuidePage()

  const platform = await startPlatform(0)
  const visits = await startVisits(platform.origin)
  const hasFastStart = await measureStart(visits)
  const hasFastGuide = await measureGuide(visits.browser)
  await visits.end()
  platform.stop()
  if (!hasFastStart || !hasFastGuide) process.exitCode = 1
}

bench()
