import { extendTailwindMerge } from 'tailwind-merge'

/**
 * Joins class strings; of two classes that set the same thing the later one stays. Builds its tables on first use.
 * `font-medium` and `font-sora-bold` both stay, though both choose the font here: then `font-medium` wins, in any order.
 */
export const mergeClasses = extendTailwindMerge({
  // a size leaves the line height alone, wherever in the string it stands
  override: { conflictingClassGroups: { 'font-size': [] } },
})
