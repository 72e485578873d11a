import { text } from '@core/state/store/decoders'
import { recordsIn } from '@core/state/store/isRecord'
import { uuid } from '@device/random'

export type PlanItem = {
  /** id of this entry in the plan */
  id: string
  type: 'event' | 'poi'
  /** id of the POI or event that the entry is for; for a single showing of an event, see `planItemId` */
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

/** Validates and sorts a list from the platform or from storage. Drops items without an `itemId`, but keeps unknown types. */
export const planItemsIn = (list: unknown): PlanItem[] =>
  renumbered(
    inOrder(
      recordsIn(list as PlanItem[])
        .filter(({ itemId }) => text(itemId))
        .map((item, index) => ({
          ...item,
          // not a random id, so that every phone uses the same one
          id: text(item.id) || item.itemId,
          type: (text(item.type) || 'event') as PlanItem['type'],
          order: typeof item.order === 'number' ? item.order : index,
          completed: item.completed === true,
          addedAt: typeof item.addedAt === 'number' ? item.addedAt : 0,
        })),
    ),
  )

/** Appends the items of the second list that the first does not have. */
export function mergePlanItems(first: PlanItem[], second: PlanItem[]): { items: PlanItem[]; didMerge: boolean } {
  const items = inOrder(first)
  for (const item of inOrder(second)) if (!items.some((known) => isSameItem(known, item))) items.push(item)
  return { items: renumbered(items), didMerge: items.length > first.length }
}
