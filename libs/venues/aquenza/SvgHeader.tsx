import { Path } from 'react-native-svg'
import { HeaderDrawing } from '../kit/HeaderDrawing'
import { type SvgHeaderProps, VIEW_BOX_WIDTH } from '../kit/headerStrip'

export { VIEW_BOX_WIDTH }
export const svgHeaderHeight = (VIEW_BOX_WIDTH * 52) / 1200

/** Two waves in fixed colours: ignores `colour`. */
export const SvgHeader = ({ opacity }: SvgHeaderProps) => (
  <HeaderDrawing height={svgHeaderHeight} viewBox="0 0 1200 52" opacity={opacity}>
    <Path fill="#0099FE" d="M0 22C222 0 378 0 600 22C822 44 978 44 1200 22V52H0V22Z" />
    <Path fill="#1A49BB" d="M0 34C222 23 378 25 600 34C822 43 978 45 1200 34V52H0V34Z" />
  </HeaderDrawing>
)
