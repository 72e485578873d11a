type Item = { label?: string; id?: string } | null

/** What an attribute says: a text, or the names of all its values in one line. */
export function attributeValueLabel({ value }: { value?: unknown }): string {
  if (typeof value === 'string') return value
  if (!Array.isArray(value)) return ''
  const labels = value.map((item: Item) => item?.label ?? item?.id)
  return labels.filter(Boolean).join(', ')
}

/** In one line: "Good for: All ages". One that has only a name says that. */
export const attributeText = ({ label = '', value }: { label?: string; value?: unknown }): string =>
  [label.trim(), attributeValueLabel({ value })].filter(Boolean).join(': ')
