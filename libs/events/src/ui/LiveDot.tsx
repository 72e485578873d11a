import { Pulsing } from '@widgets/Pulsing'
import { LIVE_DOT_COLOR } from '../look/eventColours'

type LiveDotProps = { size?: number; color?: string }

/** A pulsing dot for an event that is on now. */
export const LiveDot = ({ size = 8, color = LIVE_DOT_COLOR }: LiveDotProps) => (
  <Pulsing
    ms={900}
    scale={[0.85, 1.15]}
    opacity={[0.55, 1]}
    style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }}
  />
)
