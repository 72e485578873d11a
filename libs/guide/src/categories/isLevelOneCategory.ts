import type { PoiCategory } from '../records/TipboardPoi'

/** Main categories have an image and get a tab, subcategories have neither. */
export const isLevelOneCategory = ({ images }: PoiCategory) => images?.some(({ src }) => src) ?? false
