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
    // a recycled row keeps chips, and their icons, that have the same key in the next place
    const key = labels.has(label) ? `${label}-${value}` : label
    labels.add(label)
    return [{ key, icon, label, value }]
  })
}
