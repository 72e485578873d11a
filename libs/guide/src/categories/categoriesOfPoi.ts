import type { PoiCategory, TipboardPoi } from '../records/TipboardPoi'
import { isLevelOneCategory } from './isLevelOneCategory'

/** Without ids, this is true for every place. */
export const poiHasAnyCategory = ({ displayCategories }: TipboardPoi, ids: string[]) =>
  !ids.length || (displayCategories?.some(({ id }) => id && ids.includes(id)) ?? false)

export const getPrimaryCategoryLabel = ({ displayCategories }: TipboardPoi): string | null =>
  displayCategories?.find(isLevelOneCategory)?.label ?? displayCategories?.[0]?.label ?? null

export const getCategoryById = ({ displayCategories }: TipboardPoi, id: string): PoiCategory | null =>
  displayCategories?.find((category) => category.id === id) ?? null
