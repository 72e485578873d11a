import { Glyph } from './Glyph'

type StationIconProps = { size?: number; color?: string; strokeWidth?: number }

/** A notice board with a clock: the sign of the guide. */
export const StationIcon = ({ size = 22, color = '#1F2937', strokeWidth }: StationIconProps) => (
  <Glyph name="station" size={size} color={color} strokeWidth={strokeWidth} />
)
