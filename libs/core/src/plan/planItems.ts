import { text } from '@core/state/store/decoders'
import { recordsIn } from '@core/state/store/isRecord'
import { uuid } from '@device/random'

export type PlanItem = {
  /** of the entry itself */
  id: string
  type: 'event' | 'poi'
  /** a point's id, an event's, or an event's with the start of one showing */
  itemId: string
  /** from 0 */
  order: number
  completed: boolean
  /** in ms since 1970 */
  addedAt: number
}

type Identity = Pick<PlanItem, 'type' | 'itemId'>

export const isSameItem = (one: Identity, other: Identity) => one.type === other.type && one.itemId === other.itemId

const inOrder = (items: PlanItem[]) => [...items].sort((one, other) => one.order - other.order)

export const renumbered = (items: PlanItem[]): PlanItem[] => items.map((item, order) => ({ ...item, order }))

export const newPlanItem = ({ type, itemId }: Identity, order: number): PlanItem => ({
  id: uuid(),
  type,
  itemId,
  order,
  completed: false,
  addedAt: Date.now(),
})

/** The entries of a list from outside or from storage, in their order. One that names nothing is left out. */
export const planItemsIn = (list: unknown): PlanItem[] =>
  renumbered(
    inOrder(
      recordsIn(list as PlanItem[])
        .filter(({ itemId }) => text(itemId))
        .map((item, place) => ({
          ...item,
          // the same one on each phone that reads it
          id: text(item.id) || item.itemId,
          type: (text(item.type) || 'event') as PlanItem['type'],
          order: typeof item.order === 'number' ? item.order : place,
          completed: item.completed === true,
          addedAt: typeof item.addedAt === 'number' ? item.addedAt : 0,
        })),
    ),
  )

/** The first list, and behind it what only the second has. */
export function mergePlanItems(first: PlanItem[], second: PlanItem[]): { items: PlanItem[]; didMerge: boolean } {
  const items = inOrder(first)
  for (const item of inOrder(second)) if (!items.some((known) => isSameItem(known, item))) items.push(item)
  return { items: renumbered(items), didMerge: items.length > first.length }
}
