import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { Chevron } from './Chevron'
import type { FastTrackColours } from './fastTrackLook'

/** The home card's link to the rides that can be reserved. */
export function ChooseRideCard({ colours, onPress }: { colours: FastTrackColours; onPress: () => void }) {
  const { accentBackground = '', accentForeground = '' } = colours
  const foreground = { color: textColourOn(accentBackground, accentForeground) }
  return (
    <PressableScale
      accessibilityRole="button"
      onPress={onPress}
      className="min-h-[66px] flex-row items-center justify-between rounded-[14px] px-4"
      style={{ backgroundColor: accentBackground }}
    >
      <ZuText component="FastTrackCard" element="entitlementCta" textId="FastTrackRides" style={foreground} />
      <Chevron colour={foreground.color} />
    </PressableScale>
  )
}
