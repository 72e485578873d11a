import { PixelRatio } from 'react-native'

/** The width of one bar where so many share the room: whole pixels of the screen, for a scanner cannot read bars with blurred edges. */
export function wholePixels(room: number, bars: number): number {
  const density = PixelRatio.get()
  // with fewer pixels than bars, blurred ones are the best that can be had
  return Math.floor((room * density) / bars) / density || room / bars
}

/** For a drawing of such bars: a browser may lay it between two pixels. The drawing kit's types know phones only. */
export const sharpEdges = { shapeRendering: 'crispEdges' } as object
