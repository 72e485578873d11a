import Svg from 'react-native-svg'
import { StripCopy, type StripCopyProps } from './StripCopy'

type HeaderDrawingProps = StripCopyProps & { viewBox: string; preserveAspectRatio?: string }

/**
 * A header strip without animation. The SVG fills its parent, because phones round an SVG with a size of its own to whole points, which
 * would leave a gap before the next copy.
 */
export const HeaderDrawing = ({ height, opacity, preserveAspectRatio = 'xMinYMin slice', ...drawing }: HeaderDrawingProps) => (
  <StripCopy height={height} opacity={opacity}>
    <Svg width="100%" height="100%" preserveAspectRatio={preserveAspectRatio} {...drawing} />
  </StripCopy>
)
