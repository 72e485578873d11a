import Svg, { Circle, Path } from 'react-native-svg'

/** Back icon with its own background, for use on top of the map. */
export const BackIcon = ({ fill = 'white', chevronColor = '#449CCB' }: { fill?: string; chevronColor?: string }) => (
  <Svg width={40} height={40} viewBox="0 0 40 40">
    <Circle cx={20} cy={20} r={20} fill={fill} />
    <Path d="M23 13l-7 7 7 7" stroke={chevronColor} strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
  </Svg>
)
