import { attributeValueLabel } from '@events/attributeValueLabel'
import { iconUrl } from '../pictures/getImageUrl'
import type { TipboardPoi } from '../records/TipboardPoi'

/** The attributes that have an icon and something to say. */
export function attributeChips({ attributes = [] }: TipboardPoi) {
  const labels = new Set<string>()
  return attributes.flatMap((attribute) => {
    const icon = iconUrl(attribute.images, { cropOverride: 'fit-in/64x64/' })
    const value = attributeValueLabel(attribute).trim()
    if (!icon || !value) return []
    const { label = '' } = attribute
    // a row that is reused for another place keeps the chips, and their icons, that have the same key there
    const key = labels.has(label) ? `${label}-${value}` : label
    labels.add(label)
    return [{ key, icon, label, value }]
  })
}
