import type { PropsWithChildren } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { VIEW_BOX_WIDTH } from './headerStrip'

export type StripCopyProps = PropsWithChildren<{
  /** in the window at start */
  height: number
  opacity?: number
}>

/** One copy of a header strip, which grows with the window. */
export function StripCopy({ height, opacity, children }: StripCopyProps) {
  const width = 2 * useWindowDimensions().width
  return <View style={{ width, height: (height * width) / VIEW_BOX_WIDTH, opacity }}>{children}</View>
}
