import type { TandriAction } from './tandriResources'

/** The limits for the number of guests, and the question to ask. Undefined if the service does not ask for it. */
export function getGuestCountConfig(action?: TandriAction) {
  const option = action?.options?.properties?.guest_count
  if (!option) return undefined
  const min = option.minimum ?? option.min ?? 1
  const max = option.maximum ?? option.max ?? 99
  return { title: option.title, min, max, default: Math.min(max, Math.max(min, option.default ?? min)) }
}
