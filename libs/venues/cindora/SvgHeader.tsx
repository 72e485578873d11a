import { G, Image, Path } from 'react-native-svg'
import { HeaderDrawing } from '../kit/HeaderDrawing'
import { type SvgHeaderProps, VIEW_BOX_WIDTH } from '../kit/headerStrip'
import homeLogo from './assets/home_logo.webp'

export { VIEW_BOX_WIDTH }
export const svgHeaderHeight = (VIEW_BOX_WIDTH * 183) / 1206

const arch =
  'M603 180.9L577.25 172.73 553.61 165.23C481.58 142.33 402.89 127.33 313.05 119.38L307.53 118.88 301.5 118.34 295.47 118.88 289.87 119.38C200.12 127.33 121.42 142.33 49.37 165.23L25.75 172.73 0 180.9V183H603Z'

/** Two arches with the park's logo, because the strip is as wide as two slides. */
export const SvgHeader = ({ opacity, colour = 'white' }: SvgHeaderProps) => (
  <HeaderDrawing height={svgHeaderHeight} viewBox="0 0 1206 183" opacity={opacity}>
    {[0, 603].map((start) => (
      <G key={start} x={start}>
        <Path d={arch} fill={colour} />
        <Image href={homeLogo} x={183.67} width={226.4} height={176.4} />
      </G>
    ))}
  </HeaderDrawing>
)
