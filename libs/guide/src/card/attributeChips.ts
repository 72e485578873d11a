import { attributeValueLabel } from '@events/attributeValueLabel'
import { iconUrl } from '../images/getImageUrl'
import type { TipboardPoi } from '../records/TipboardPoi'

/** The attributes that have an icon and a value. */
export function attributeChips({ attributes = [] }: TipboardPoi) {
  const labels = new Set<string>()
  return attributes.flatMap((attribute) => {
    const icon = iconUrl(attribute.images, { cropOverride: 'fit-in/64x64/' })
    const value = attributeValueLabel(attribute).trim()
    if (!icon || !value) return []
    const { label = '' } = attribute
    // when a row is recycled for another place, chips with the same key keep their icons
    const key = labels.has(label) ? `${label}-${value}` : label
    labels.add(label)
    return [{ key, icon, label, value }]
  })
}
