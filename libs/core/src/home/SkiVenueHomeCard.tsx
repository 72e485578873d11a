import { selectAvailableVenue } from '@core/state/content/venueSelection'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { zuAlert } from '@core/ui/zuAlert'
import { enterVenue } from '@core/venues/enterVenue'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage } from '@widgets/RemoteImage'
import { View } from 'react-native'
import { useCardImage } from './useCardImage'

type SkiVenueHomeCardProps = {
  testID?: string
  backgroundColour?: string
  /** URL of the venue's logo */
  svgIcon?: string
  /** id of the venue that the card opens */
  venueCardId?: string
  /** has no effect yet */
  showWeatherDetail?: boolean
}

/** Shows a venue's logo, and opens the venue. */
export function SkiVenueHomeCard({ testID, backgroundColour = '#0C4C40', svgIcon, venueCardId }: SkiVenueHomeCardProps) {
  const store = useAppStore()
  const venue = useAppSelector((state) => selectAvailableVenue(state, venueCardId))
  const logo = useCardImage(svgIcon)
  function open() {
    if (venue) enterVenue(store, venue.venueId)
    else if (venueCardId) zuAlert('CantFindVenueErrorTitle', 'CantFindVenueErrorBody')
  }
  return (
    <PressableScale
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={venue?.name}
      pressedOpacity={0.88}
      onPress={open}
      className="m-3 min-h-[160px] flex-row rounded-lg border border-white/[0.08]"
      style={{ backgroundColor: backgroundColour }}
    >
      <View className="flex-1 justify-center p-4">
        {svgIcon && <RemoteImage source={logo} fit="contain" style={{ width: '100%', height: 120 }} />}
      </View>
      <View className="my-4 w-px bg-white/[0.12]" />
    </PressableScale>
  )
}
