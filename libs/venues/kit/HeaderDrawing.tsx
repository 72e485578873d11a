import Svg from 'react-native-svg'
import { StripCopy, type StripCopyProps } from './StripCopy'

type HeaderDrawingProps = StripCopyProps & { viewBox: string; preserveAspectRatio?: string }

/** A header strip that stands still. A drawing of its own size is cut to whole points on a phone, and a gap would open before the next copy. */
export const HeaderDrawing = ({ height, opacity, preserveAspectRatio = 'xMinYMin slice', ...drawing }: HeaderDrawingProps) => (
  <StripCopy height={height} opacity={opacity}>
    <Svg width="100%" height="100%" preserveAspectRatio={preserveAspectRatio} {...drawing} />
  </StripCopy>
)
