import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import Svg from 'react-native-svg'
import { VIEW_BOX_WIDTH } from './headerStrip'

type HeaderDrawingProps = PropsWithChildren<{ height: number; viewBox: string; preserveAspectRatio?: string; opacity?: number }>

/** One copy of a header strip. A drawing of its own size is cut to whole points on a phone, and a gap would open before the next copy. */
export const HeaderDrawing = ({ height, opacity, preserveAspectRatio = 'xMinYMin slice', ...drawing }: HeaderDrawingProps) => (
  <View style={{ width: VIEW_BOX_WIDTH, height, opacity }}>
    <Svg width="100%" height="100%" preserveAspectRatio={preserveAspectRatio} {...drawing} />
  </View>
)
