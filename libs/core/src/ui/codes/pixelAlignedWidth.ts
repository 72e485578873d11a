import { PixelRatio } from 'react-native'

/**
 * Returns the width of one bar when `bars` of them share the available width. It is a whole number of device pixels, because scanners
 * cannot read bars with blurred edges.
 */
export function pixelAlignedWidth(availableWidth: number, bars: number): number {
  const density = PixelRatio.get()
  // with fewer pixels than bars, blurred edges cannot be avoided
  return Math.floor((availableWidth * density) / bars) / density || availableWidth / bars
}

/** Keeps the edges sharp if a browser places a bar between two pixels. The types of react-native-svg lack this web-only prop. */
export const sharpEdges = { shapeRendering: 'crispEdges' } as object
