import type { TipboardPoi } from './TipboardPoi'

export const titleOf = ({ title, name, label }: TipboardPoi) => title || name || label || ''
