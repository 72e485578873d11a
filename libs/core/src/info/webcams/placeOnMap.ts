import type { MapBounds } from '@core/venues/mapBounds'

const clamp = (min: number, value: number, max: number) => Math.min(max, Math.max(min, value))

/** A fraction of `span` from 0.05 to 0.95, so that the pin is never at the edge. */
const fractionOf = (distance: number, span: number) => (span > 0 ? clamp(0.05, distance / span, 0.95) : 0.5)

/** The position of a point on the image of a map, as fractions from the upper left corner. */
export function placeOnMap({ lat, lng }: { lat: number; lng: number }, [[south, west], [north, east]]: MapBounds) {
  return { x: fractionOf(lng - west, east - west), y: fractionOf(north - lat, north - south) }
}

/**
 * Size and offset of an image that covers a box with another aspect ratio. The image is cropped so that the point stays visible, in the
 * centre if possible.
 */
export function cropAroundPoint(point: { x: number; y: number }, box: { width: number; height: number }, ratio: number) {
  const width = Math.max(box.width, box.height * ratio)
  const height = width / ratio
  return {
    width,
    height,
    left: clamp(box.width - width, box.width / 2 - point.x * width, 0),
    top: clamp(box.height - height, box.height / 2 - point.y * height, 0),
  }
}
