import type { PoiCategory } from '../records/TipboardPoi'

/** The broad kinds have a picture and become tabs; finer ones have none. */
export const isLevelOneCategory = ({ images }: PoiCategory) => images?.some(({ src }) => src) ?? false
