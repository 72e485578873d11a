import { extendTailwindMerge } from 'tailwind-merge'

/**
 * Joins class strings. If two classes set the same property, the later one wins. The first call is slow, because it builds large tables.
 * Exception: `font-medium` and `font-sora-bold` both set the font here, but neither is removed. `font-medium` then wins in any order.
 */
export const mergeClasses = extendTailwindMerge({
  // a font size does not remove a line height that comes before it
  override: { conflictingClassGroups: { 'font-size': [] } },
})
