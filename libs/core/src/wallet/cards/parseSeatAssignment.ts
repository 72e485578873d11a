export type SeatPart = { label: string; value: string }

/** Removes a repeated label: "Row: Row 4" has the value "4". */
const withoutLabel = (value: string, label: string) =>
  value.toLowerCase().startsWith(`${label.toLowerCase()} `) ? value.slice(label.length).trim() || value : value

function parsePart(text: string): SeatPart | null {
  const colon = text.indexOf(':')
  const label = text.slice(0, Math.max(colon, 0)).trim()
  const value = text.slice(colon + 1).trim()
  return label && value ? { label, value: withoutLabel(value, label) } : null
}

/** Splits "Block: B, Seat: 12" into its parts. Returns null for fewer than two parts, or if one lacks a label or a value. */
export function parseSeatAssignment(seat: unknown): SeatPart[] | null {
  if (typeof seat !== 'string') return null
  const parts = seat.split(',').map(parsePart)
  return parts.length > 1 && parts.every((part) => part !== null) ? parts : null
}
