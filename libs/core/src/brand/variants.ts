import { mergeClasses } from './mergeClasses'

/** For each slot of a component a getter of its classes; what it is given is laid over them. */
export type ComponentVariants<Slot extends string = string> = (
  classNames?: Partial<Record<Slot, string>>,
) => Record<Slot, (extra?: string) => string>

/** The first slot is the component's root. */
export const createVariants =
  <Slot extends string>(slots: Record<Slot, string>): ComponentVariants<Slot> =>
  (classNames = {}) =>
    Object.fromEntries(
      Object.entries<string>(slots).map(([slot, classes]) => [
        slot,
        (extra?: string) => {
          const over = classNames[slot as Slot]
          // the first merge builds large tables: the first screens lay nothing over their classes, and do without
          return over || extra ? mergeClasses(classes, over, extra) : classes
        },
      ]),
    ) as Record<Slot, (extra?: string) => string>
