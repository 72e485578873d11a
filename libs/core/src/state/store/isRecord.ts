export type Fields = Record<string, unknown>

/** Whether the value is an object, but neither null nor an array. */
export const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value)

/** Returns the objects of an unvalidated list and drops everything else. Returns an empty list if the value is not an array. */
export const recordsIn = <Item>(list: Item[] | null | undefined): Item[] =>
  Array.isArray(list) ? list.filter((item) => isRecord(item)) : []
