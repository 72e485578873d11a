import type { TipboardPoi } from '../records/TipboardPoi'
import { isLevelOneCategory } from './isLevelOneCategory'

export type CategoryTab = { id: string; label: string; displayOrder: number; iconSrc?: string }

/** Subcategories have no tab: the main categories of their places are used instead. */
function withMainCategories(pois: TipboardPoi[], ids: string[]): Set<string | undefined> {
  const allowed = new Set<string | undefined>(ids)
  for (const { displayCategories = [] } of pois) {
    const hasSubcategory = displayCategories.some((category) => category.id && ids.includes(category.id) && !isLevelOneCategory(category))
    if (!hasSubcategory) continue
    for (const category of displayCategories) if (isLevelOneCategory(category)) allowed.add(category.id)
  }
  return allowed
}

/**
 * The main categories of these places, sorted by label, not by `displayOrder`. With `ids`, only these categories; a subcategory is replaced
 * by the main categories of its places.
 */
export function buildCategoryTabs(pois: TipboardPoi[], ids?: string[]): CategoryTab[] {
  const allowed = ids?.length ? withMainCategories(pois, ids) : undefined
  const tabs = new Map<string, CategoryTab>()
  for (const category of pois.flatMap(({ displayCategories = [] }) => displayCategories)) {
    const { id, label, displayOrder = 999, images } = category
    if (!id || tabs.has(id) || (allowed && !allowed.has(id)) || !isLevelOneCategory(category)) continue
    const icon = images?.find(({ type }) => type === 'ICON') ?? images?.find(({ src }) => src)
    tabs.set(id, { id, label: label || id, displayOrder, iconSrc: icon?.src || undefined })
  }
  return [...tabs.values()].sort((a, b) => a.label.localeCompare(b.label))
}
