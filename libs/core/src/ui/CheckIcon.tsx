import Svg, { Path, type SvgProps } from 'react-native-svg'

/** A check mark with a fixed size of 14 × 10: `width` and `height` only change the box around it. */
export function CheckIcon({ width = 14, height = 10, fill = '#fff', ...svg }: Omit<SvgProps, 'fill'> & { fill?: string }) {
  return (
    <Svg width={width} height={height} {...svg}>
      <Path d="M1 5 5 9 13 1" fill="none" stroke={fill} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )
}
