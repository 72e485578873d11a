import type { ModuleKey, ModuleLink, TipboardModules } from '../records/TipboardModules'

const keys: ModuleKey[] = ['map', 'events', 'activities', 'webcams']

/** The module that a category leads to, by its id or else by its label in any case. */
export function findLauncherForTab(
  modules: TipboardModules | undefined,
  { id, label }: { id: string; label: string },
): { key: ModuleKey; link: ModuleLink } | null {
  const categoryOf = (key: ModuleKey) => modules?.[key]?.launchFromCategory || undefined
  const key =
    keys.find((name) => categoryOf(name) === id) ?? (label && keys.find((name) => categoryOf(name)?.toLowerCase() === label.toLowerCase()))
  const link = key && modules?.[key]
  return link ? { key, link } : null
}
