import type { ComponentColourTable } from '@core/brand/colours'
import { useZuActiveComponentColours } from '@core/brand/venueBrand'
import { Path, Svg } from 'react-native-svg'
import { fastTrackLogoColours } from './fastTrackLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    FastTrackLogo: FastTrackLogoProps
  }
}

type FastTrackLogoProps = { size?: number; zuColour?: ComponentColourTable<'monogram'> }

/** The emblem of the virtual queue. */
export function FastTrackLogo({ size = 56, zuColour = fastTrackLogoColours }: FastTrackLogoProps) {
  const { monogram } = useZuActiveComponentColours(zuColour)
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 72 72">
      <Path
        fill={monogram}
        fillRule="evenodd"
        d="M36 0a36 36 0 1 0 0 72 36 36 0 1 0 0-72m0 6a30 30 0 1 0 0 60 30 30 0 1 0 0-60m0 3a27 27 0 1 0 0 54 27 27 0 1 0 0-54M24 22h24a1.5 1.5 0 0 1 1.5 1.5v5.3a2 2 0 0 1-.6 1.4L35.4 43H48a1.5 1.5 0 0 1 1.5 1.5v4A1.5 1.5 0 0 1 48 50H24a1.5 1.5 0 0 1-1.5-1.5v-5.3a2 2 0 0 1 .6-1.4L36.6 29H24a1.5 1.5 0 0 1-1.5-1.5v-4A1.5 1.5 0 0 1 24 22"
      />
    </Svg>
  )
}
