import { startPlatform } from '../services/platform'
import { buildGuidePage, measureGuide } from './benchGuide'
import { build, buildBarePage } from './benchPage'
import { measureStart } from './benchStart'
import { startVisits } from './benchVisit'

async function bench() {
  build('.', 'dist')
  buildBarePage()
  buildGuidePage()

  const platform = await startPlatform(0)
  const visits = await startVisits(platform.origin)
  const isStartFine = await measureStart(visits)
  const isGuideFine = await measureGuide(visits.window, 4)
  await visits.end()
  platform.stop()
  if (!isStartFine || !isGuideFine) process.exitCode = 1
}

bench()
