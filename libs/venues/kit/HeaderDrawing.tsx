import type { PropsWithChildren } from 'react'
import { useWindowDimensions, View } from 'react-native'
import Svg from 'react-native-svg'
import { VIEW_BOX_WIDTH } from './headerStrip'

type HeaderDrawingProps = PropsWithChildren<{
  /** in the window at start */
  height: number
  viewBox: string
  preserveAspectRatio?: string
  opacity?: number
}>

/**
 * One copy of a header strip, which grows with the window.
 * A drawing of its own size is cut to whole points on a phone, and a gap would open before the next copy.
 */
export function HeaderDrawing({ height, opacity, preserveAspectRatio = 'xMinYMin slice', ...drawing }: HeaderDrawingProps) {
  const width = 2 * useWindowDimensions().width
  return (
    <View style={{ width, height: (height * width) / VIEW_BOX_WIDTH, opacity }}>
      <Svg width="100%" height="100%" preserveAspectRatio={preserveAspectRatio} {...drawing} />
    </View>
  )
}
