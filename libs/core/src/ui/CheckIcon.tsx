import Svg, { Path, type SvgProps } from 'react-native-svg'

/** A tick of 14 × 10 in the corner of its box, whatever the size of that. */
export function CheckIcon({ width = 14, height = 10, fill = '#fff', ...svg }: Omit<SvgProps, 'fill'> & { fill?: string }) {
  return (
    <Svg width={width} height={height} {...svg}>
      <Path d="M1 5 5 9 13 1" fill="none" stroke={fill} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )
}
