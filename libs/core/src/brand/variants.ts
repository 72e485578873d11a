import { mergeClasses } from './mergeClasses'

/** Returns a function for each element of a component, which merges the element's classes with `extra`. */
export type ComponentVariants<Slot extends string = string> = (
  classNames?: Partial<Record<Slot, string>>,
) => Record<Slot, (extra?: string) => string>

/** Takes the classes of each element. The first one must be the component's root. */
export const createVariants =
  <Slot extends string>(slots: Record<Slot, string>): ComponentVariants<Slot> =>
  (classNames = {}) =>
    Object.fromEntries(
      Object.entries<string>(slots).map(([slot, classes]) => [
        slot,
        (extra?: string) => {
          const callerClasses = classNames[slot as Slot]
          // skip the merge if possible: the first one is slow and would delay the first screen
          return callerClasses || extra ? mergeClasses(classes, callerClasses, extra) : classes
        },
      ]),
    ) as Record<Slot, (extra?: string) => string>
