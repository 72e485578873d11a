export type SeatPart = { label: string; value: string }

/** "Row: Row 4" says "Row" once too often. */
const withoutLabel = (value: string, label: string) =>
  value.toLowerCase().startsWith(`${label.toLowerCase()} `) ? value.slice(label.length).trim() || value : value

function partOf(text: string): SeatPart | null {
  const colon = text.indexOf(':')
  const label = text.slice(0, Math.max(colon, 0)).trim()
  const value = text.slice(colon + 1).trim()
  return label && value ? { label, value: withoutLabel(value, label) } : null
}

/** "Block: B, Seat: 12" in its parts. Nothing for a text that has not two of them. */
export function parseSeatAssignment(seat: unknown): SeatPart[] | null {
  if (typeof seat !== 'string') return null
  const parts = seat.split(',').map(partOf)
  return parts.length > 1 && parts.every((part) => part !== null) ? parts : null
}
