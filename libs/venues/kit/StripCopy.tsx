import type { PropsWithChildren } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { VIEW_BOX_WIDTH } from './headerStrip'

export type StripCopyProps = PropsWithChildren<{
  /** for the window width at app start */
  height: number
  opacity?: number
}>

/** One copy of a header strip. Scales with the window width. */
export function StripCopy({ height, opacity, children }: StripCopyProps) {
  const width = 2 * useWindowDimensions().width
  return <View style={{ width, height: (height * width) / VIEW_BOX_WIDTH, opacity }}>{children}</View>
}
