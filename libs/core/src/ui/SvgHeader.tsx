import { View } from 'react-native'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    SvgHeader: object
  }
}

/** Width of the view box in which brands draw their header strip. */
export const VIEW_BOX_WIDTH = 375
export const svgHeaderHeight = 20

/** Strip at the bottom of a header. */
export function SvgHeader({ opacity = 1 }: { opacity?: number }) {
  return <View className="absolute inset-x-0 bottom-2 z-10 bg-white" style={{ height: svgHeaderHeight, opacity }} testID="container" />
}
