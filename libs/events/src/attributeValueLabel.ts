type Item = { label?: string; id?: string } | null

/** The value of an attribute as text. Several values are joined in one line. */
export function attributeValueLabel({ value }: { value?: unknown }): string {
  if (typeof value === 'string') return value
  if (!Array.isArray(value)) return ''
  const labels = value.map((item: Item) => item?.label ?? item?.id)
  return labels.filter(Boolean).join(', ')
}

/** Label and value, such as "Good for: All ages", or only the label if there is no value. */
export const attributeText = ({ label = '', value }: { label?: string; value?: unknown }): string =>
  [label.trim(), attributeValueLabel({ value })].filter(Boolean).join(': ')
