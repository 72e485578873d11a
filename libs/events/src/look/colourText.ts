const hexColour = /^#([\da-f]{3}|[\da-f]{6})$/i

export const isHex = (value: string): boolean => hexColour.test(value)

/** Adds a missing "#": "abc" becomes "#abc". */
export const ensureHash = (value: string): string => (isHex(`#${value}`) ? `#${value}` : value)

export function validateColor(value: string | null | undefined, fallback: string): string {
  const colour = ensureHash(value ?? '')
  return isHex(colour) ? colour : fallback
}
