/** Sorts webcams by the comma-separated ids in `order`, with all others at the end. Without `order`, sorts them by name. */
export function orderWebcams<Webcam extends { id: string }>(
  webcams: Webcam[],
  order: string | undefined,
  nameOf: (webcam: Webcam) => string,
): Webcam[] {
  if (!order) return [...webcams].sort((a, b) => nameOf(a).localeCompare(nameOf(b)))
  const ids = order.split(',').map((id) => id.trim())
  const placeOf = ({ id }: Webcam) => (ids.includes(id) ? ids.indexOf(id) : ids.length)
  return [...webcams].sort((a, b) => placeOf(a) - placeOf(b))
}
