import { Path, Svg } from 'react-native-svg'

type HillsProps = {
  colour: string
  height?: number
  /** opacity of each hill: where they overlap, the colour is stronger */
  opacity?: number
}

/** Two faint hills along the bottom edge of the parent. */
export const Hills = ({ colour, height = 150, opacity = 0.06 }: HillsProps) => (
  <Svg
    aria-hidden
    width="100%"
    height={height}
    viewBox="0 0 390 150"
    preserveAspectRatio="none"
    pointerEvents="none"
    style={{ position: 'absolute', bottom: 0, left: 0 }}
  >
    <Path fill={colour} fillOpacity={opacity} d="M0 56C45 32 85 32 130 42S205 56 245 40 340 8 390 33V150H0Z" />
    <Path fill={colour} fillOpacity={opacity} d="M0 100C50 88 105 102 160 106S250 72 300 74 360 88 390 92V150H0Z" />
  </Svg>
)
