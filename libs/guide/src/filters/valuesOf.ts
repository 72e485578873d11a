import type { TipboardAttribute } from '../records/TipboardPoi'

type Item = { label?: unknown; id?: unknown } | null

/** Each value of an attribute as a text, without blanks around it and without empty ones. */
export function valuesOf({ value }: TipboardAttribute): string[] {
  const values = Array.isArray(value) ? value.map((item: Item) => String(item?.label ?? item?.id ?? '')) : [value]
  return values.flatMap((text) => (typeof text === 'string' ? text.trim() || [] : []))
}
