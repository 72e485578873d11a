import type { ComponentColourTable } from '@core/brand/colours'
import { useZuActiveComponentColours } from '@core/brand/venueBrand'
import { Path, Svg } from 'react-native-svg'
import { fastTrackBoltIconColours } from './fastTrackLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    FastTrackBoltIcon: FastTrackBoltIconProps
  }
}

type FastTrackBoltIconProps = { size?: number; zuColour?: ComponentColourTable<'bolt'> }

/** The icon for single rides of the virtual queue. */
export function FastTrackBoltIcon({ size = 56, zuColour = fastTrackBoltIconColours }: FastTrackBoltIconProps) {
  const { bolt } = useZuActiveComponentColours(zuColour)
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 16 16">
      <Path fill={bolt} d="M9.4 1 3.2 8.6a.6.6 0 0 0 .5 1h3.4l-1 4.8c-.1.6.6 1 1 .5l6-7.5a.6.6 0 0 0-.4-1H9.2l1.2-4.9c.1-.6-.6-1-1-.5" />
    </Svg>
  )
}
