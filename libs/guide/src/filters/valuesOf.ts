import type { TipboardAttribute } from '../records/TipboardPoi'

type Item = { label?: unknown; id?: unknown } | null

/** The values of an attribute as trimmed texts, without empty ones. A single value must be a text: a number is ignored. */
export function valuesOf({ value }: TipboardAttribute): string[] {
  const values = Array.isArray(value) ? value.map((item: Item) => String(item?.label ?? item?.id ?? '')) : [value]
  return values.flatMap((text) => (typeof text === 'string' ? text.trim() || [] : []))
}
