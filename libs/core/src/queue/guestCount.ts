import type { TandriAction } from './tandriResources'

/** How many may ride, and the question for it. Nothing where the service does not ask. */
export function getGuestCountConfig(action?: TandriAction) {
  const option = action?.options?.properties?.guest_count
  if (!option) return undefined
  const min = option.minimum ?? option.min ?? 1
  const max = option.maximum ?? option.max ?? 99
  return { title: option.title, min, max, default: Math.min(max, Math.max(min, option.default ?? min)) }
}
