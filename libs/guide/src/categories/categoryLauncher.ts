import { findLauncherForTab } from '../modules/findLauncherForTab'
import { openLink } from '../modules/openLink'
import { resolveModuleUrl } from '../modules/resolveModuleUrl'
import type { ModuleKey, TipboardModules } from '../records/TipboardModules'
import type { PoiCategory } from '../records/TipboardPoi'

export type CategoryLauncherContext = {
  modules?: TipboardModules
  venueId?: string
  callbacks: { [key in ModuleKey]?: () => void }
  /** prefix for log messages */
  loggerPrefix?: string
}

/** The action of a category's chip; null if the chip is only a label. */
export function categoryLauncher({ id = '', label = '' }: PoiCategory, context: CategoryLauncherContext): (() => void) | null {
  const { modules, venueId = '', callbacks, loggerPrefix = '[Tipboard]' } = context
  const launcher = findLauncherForTab(modules, { id, label })
  if (!launcher) return null
  const callback = callbacks[launcher.key]
  if (callback) return callback
  const url = resolveModuleUrl(launcher.link.url, { venueId })
  return url ? () => void openLink(url, `${loggerPrefix} Failed to open launcher URL:`) : null
}

export function firstCategoryLauncher(categories: PoiCategory[], context: CategoryLauncherContext): (() => void) | null {
  for (const category of categories) {
    const launch = categoryLauncher(category, context)
    if (launch) return launch
  }
  return null
}
