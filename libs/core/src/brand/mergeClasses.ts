import { extendTailwindMerge } from 'tailwind-merge'

/**
 * Joins class strings; of two classes that set the same thing the later one stays. Builds its tables on first use. A weight and
 * a face stand side by side, where the styles let the weight win.
 */
export const mergeClasses = extendTailwindMerge({
  // a size leaves the line height alone, wherever in the string it stands
  override: { conflictingClassGroups: { 'font-size': [] } },
})
