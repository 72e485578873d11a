import { getLocalizedText } from '@events/getLocalizedText'
import { isLevelOneCategory } from '../categories/isLevelOneCategory'
import type { TipboardConfig } from '../records/TipboardConfig'
import type { TipboardPoi } from '../records/TipboardPoi'

/** For a list that is limited to one category: the label of the first main category that its places have. */
export function singleCategoryTitle(pois: TipboardPoi[], offeredCategoryIds: string[] = []): string | undefined {
  if (offeredCategoryIds.length !== 1) return undefined
  for (const { displayCategories } of pois) {
    const label = displayCategories?.find(isLevelOneCategory)?.label
    if (label) return label
  }
  return undefined
}

export const venueTitle = ({ headerTitle }: TipboardConfig, language?: string) => getLocalizedText(headerTitle, language, 'Tip Board')
