import { getLocalizedText } from '@events/getLocalizedText'
import { isLevelOneCategory } from '../categories/isLevelOneCategory'
import type { TipboardConfig } from '../records/TipboardConfig'
import type { TipboardPoi } from '../records/TipboardPoi'

/** The title of a list with a single category is the label of this category. */
export function singleCategoryTitle(pois: TipboardPoi[], offeredCategoryIds: string[] = []): string | undefined {
  if (offeredCategoryIds.length !== 1) return undefined
  for (const { displayCategories } of pois) {
    const label = displayCategories?.find(isLevelOneCategory)?.label
    if (label) return label
  }
  return undefined
}

export const venueTitle = ({ headerTitle }: TipboardConfig, language?: string) => getLocalizedText(headerTitle, language, 'Tip Board')
