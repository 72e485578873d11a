import type { ModuleKey, TipboardModules } from '../records/TipboardModules'

type Ids = { venueId: string; poiId?: string }

/** Returns an empty text without a template. */
export const resolveModuleUrl = (template: string | undefined, { venueId, poiId = '' }: Ids): string =>
  (template ?? '').replace(/\{(venueId|poiId)\}/g, (_, name) => encodeURIComponent(name === 'venueId' ? venueId : poiId))

export const getResolvedModuleUrl = (modules: TipboardModules | undefined, key: ModuleKey, ids: Ids): string | null =>
  resolveModuleUrl(modules?.[key]?.url, ids) || null
