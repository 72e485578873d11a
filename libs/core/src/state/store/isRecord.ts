export type Fields = Record<string, unknown>

/** Whether it is an object with members, neither null nor a list. What comes from outside or from storage may be anything. */
export const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value)

/** The records in a list from outside, without whatever else is in it. Empty if it is no list at all. */
export const recordsIn = <Item>(list: Item[] | null | undefined): Item[] =>
  Array.isArray(list) ? list.filter((item) => isRecord(item)) : []
