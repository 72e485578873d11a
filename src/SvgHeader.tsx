import { G, Path } from 'react-native-svg'
import { HeaderDrawing } from '../libs/venues/kit/HeaderDrawing'
import { type SvgHeaderProps, VIEW_BOX_WIDTH } from '../libs/venues/kit/headerStrip'

export { VIEW_BOX_WIDTH }
/** Taller than the drawing, which is centred in it: the carousel places the empty part below its own edge. */
export const svgHeaderHeight = 100

/** One copy of the header strip, which is as wide as two slides: a hill under each of them. */
export const SvgHeader = ({ opacity, colour = '#001722' }: SvgHeaderProps) => (
  <HeaderDrawing height={svgHeaderHeight} viewBox="0 0 1206 100" preserveAspectRatio="xMidYMid" opacity={opacity}>
    {[0, 603].map((start) => (
      // on the group, because browsers ignore `x` on a path
      <G key={start} x={start}>
        <Path fill={colour} d="M0 75.43C72.29 75.43 186.82 34 301.5 34C416.18 34 530.01 75.43 603 75.43V100H0Z" />
      </G>
    ))}
  </HeaderDrawing>
)
