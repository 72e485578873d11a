import type { MapBounds } from '@core/venues/mapBounds'

const within = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value))

/** From 0 to 1, and never at the very edge. */
const share = (way: number, span: number) => (span > 0 ? within(0.05, way / span, 0.95) : 0.5)

/** Where a point lies on the picture of a map, from its upper left corner. */
export function placeOnMap({ lat, lng }: { lat: number; lng: number }, [[south, west], [north, east]]: MapBounds) {
  return { x: share(lng - west, east - west), y: share(north - lat, north - south) }
}

/**
 * How a picture covers a box that has another shape: its size, and where its corner lies. What the box cannot show is cut off so that the
 * point stays in sight, in the middle if there is enough around it.
 */
export function coverAround(point: { x: number; y: number }, box: { width: number; height: number }, ratio: number) {
  const width = Math.max(box.width, box.height * ratio)
  const height = width / ratio
  return {
    width,
    height,
    left: within(box.width - width, box.width / 2 - point.x * width, 0),
    top: within(box.height - height, box.height / 2 - point.y * height, 0),
  }
}
