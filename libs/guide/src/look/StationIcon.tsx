import { Glyph } from './Glyph'

type StationIconProps = { size?: number; color?: string; strokeWidth?: number }

/** The icon of the guide: a notice board with a clock. */
export const StationIcon = ({ size = 22, color = '#1F2937', strokeWidth }: StationIconProps) => (
  <Glyph name="station" size={size} color={color} strokeWidth={strokeWidth} />
)
