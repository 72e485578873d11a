import type { PlanBucket } from './planBuckets'
import { isSameItem, mergePlanItems, type PlanItem, renumbered } from './planItems'

const idsOf = (items: PlanItem[]) => items.map(({ id }) => id)

/** Ids of edited items, also of removed ones. Plans stored by older versions do not say which were edited, so all of them count. */
const editedIn = ({ edited, items }: PlanBucket) => edited ?? idsOf(items)

/** Whether the plan has changes that the platform may not have yet. */
export const isEdited = (bucket: PlanBucket) => Boolean(bucket.isReordered) || editedIn(bucket).length > 0

/** Replaces the items of a plan, and records which ones have changed. */
export function editPlan(bucket: PlanBucket, items: PlanItem[]) {
  if (items === bucket.items) return
  const isMissingIn = (others: PlanItem[]) => (item: PlanItem) =>
    !others.some(({ id, completed }) => id === item.id && completed === item.completed)
  const changed = [...bucket.items.filter(isMissingIn(items)), ...items.filter(isMissingIn(bucket.items))]
  bucket.edited = [...new Set([...editedIn(bucket), ...idsOf(changed)])]
  bucket.items = renumbered(items)
}

/**
 * Applies the guest's edits on top of the saved plan. Several phones may write the same plan, and the platform keeps the last write.
 * Edits that were already saved change nothing, so this may run again after a write whose response was lost.
 */
export function applySavedItems(bucket: PlanBucket, saved: PlanItem[]) {
  const localItems = bucket.items
  const edited = editedIn(bucket)
  const kept = saved.flatMap((item) => (edited.includes(item.id) ? (localItems.find(({ id }) => id === item.id) ?? []) : item))
  const added = localItems.filter(({ id }) => edited.includes(id))
  const { items } = mergePlanItems(renumbered(kept), added)

  const localIndexOf = (item: PlanItem) => {
    const index = localItems.findIndex((known) => isSameItem(known, item))
    return index < 0 ? localItems.length : index
  }
  const merged = bucket.isReordered ? renumbered(items.sort((one, other) => localIndexOf(one) - localIndexOf(other))) : items
  // keep the same array if nothing has changed: while there are unsaved edits, a new one requests another sync (`planSteps.ts`)
  if (contentOf(merged) !== contentOf(localItems)) bucket.items = merged
  clearSavedEdits(bucket, saved)
}

/** Serialises a plan, for comparing two versions. Includes the ids, because `edited` refers to them. */
const contentOf = (items: PlanItem[]) => JSON.stringify(items.map(({ id, type, itemId, completed }) => [id, type, itemId, completed]))

/** Marks the plan as saved if the platform has the same items. */
export function clearSavedEdits(bucket: PlanBucket, items: PlanItem[]) {
  if (contentOf(bucket.items) === contentOf(items)) Object.assign(bucket, { edited: [], isReordered: false })
}
