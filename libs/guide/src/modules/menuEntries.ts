import type { ModuleKey, ModuleLink, TipboardModules } from '../records/TipboardModules'
import { resolveModuleUrl } from './resolveModuleUrl'

export type ModuleCallbacks = { [key in ModuleKey]?: () => void }

const menu = [
  { key: 'map', label: 'View map', icon: 'map' },
  { key: 'activities', label: "Today's conditions", icon: 'sun' },
  { key: 'webcams', label: 'All webcams', icon: 'camera' },
  { key: 'events', label: 'Events calendar', icon: 'calendar' },
] as const

export type ModuleMenuEntry = {
  key: ModuleKey
  label: string
  icon: (typeof menu)[number]['icon']
  /** empty if only `onPress` opens the module */
  url: string
  target: ModuleLink['target']
  onPress?: () => void
}

/** The modules that the host offers, except those that open from a category's chip. */
export function buildEntries(modules: TipboardModules | undefined, venueId: string, callbacks: ModuleCallbacks): ModuleMenuEntry[] {
  return menu.flatMap(({ key, label, icon }) => {
    const link = modules?.[key]
    const onPress = callbacks[key]
    if ((!onPress && !link?.url) || link?.launchFromCategory) return []
    return [
      { key, label: link?.label || label, icon, url: resolveModuleUrl(link?.url, { venueId }), target: link?.target ?? '_self', onPress },
    ]
  })
}
