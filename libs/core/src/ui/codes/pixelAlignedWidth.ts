import { PixelRatio } from 'react-native'

/**
 * Returns the width of one unit when `units` of them share the available width. A unit is a narrow bar of a barcode, or a square of a QR
 * code. Its width is a whole number of device pixels, because scanners cannot read blurred edges.
 */
export function pixelAlignedWidth(availableWidth: number, units: number): number {
  const density = PixelRatio.get()
  // with fewer pixels than units, blurred edges cannot be avoided
  return Math.floor((availableWidth * density) / units) / density || availableWidth / units
}

/** Keeps the edges sharp if a browser places a bar between two pixels. The types of react-native-svg lack this web-only prop. */
export const sharpEdges = { shapeRendering: 'crispEdges' } as object
