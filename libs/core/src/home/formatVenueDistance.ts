/** Rounds to one decimal place below ten, else to a whole number. */
const formatRoundedDistance = (value: number) => String(value < 10 ? Math.round(value * 10) / 10 : Math.round(value))

/** Returns text such as "6.4 km away". The distance is 0 inside the venue. */
export function formatVenueDistance(metres: number, unit: 'km' | 'mi' = 'km'): string {
  if (metres <= 0) return 'At venue'
  if (unit === 'km') return `${formatRoundedDistance(metres / 1000)} km away`
  const miles = formatRoundedDistance(metres / 1609.344)
  return `${miles} ${miles === '1' ? 'mile' : 'miles'} away`
}
