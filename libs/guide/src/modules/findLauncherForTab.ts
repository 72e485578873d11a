import type { ModuleKey, ModuleLink, TipboardModules } from '../records/TipboardModules'

const keys: ModuleKey[] = ['map', 'events', 'activities', 'webcams']

/** Finds the module that a category opens: by the category's id, or else by its label, ignoring case. */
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
