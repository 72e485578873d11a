import { Path } from 'react-native-svg'
import { HeaderDrawing } from '../kit/HeaderDrawing'
import { type SvgHeaderProps, VIEW_BOX_WIDTH } from '../kit/headerStrip'
import { palette } from './palette'

export { VIEW_BOX_WIDTH }
export const svgHeaderHeight = (VIEW_BOX_WIDTH * 102) / 1206

/** The page rises into the night in one hill under each slide. */
export const SvgHeader = ({ opacity, colour = palette.canvas }: SvgHeaderProps) => (
  <HeaderDrawing height={svgHeaderHeight} viewBox="0 0 1206 102" opacity={opacity}>
    <Path fill={colour} d="M0 92Q150 50 301 50T603 92Q753 50 904 50T1206 92V103H0Z" />
  </HeaderDrawing>
)
