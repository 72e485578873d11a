import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { View } from 'react-native'

/** The logo under the hero, where the brand has not drawn it into the strip. */
export function IconCard() {
  const HomeScreenLogo = useZuComponents('HomeScreenLogo')
  const backgroundColor = useFirstColour('colourBackground', '#ffffff')
  if (!HomeScreenLogo) return null
  return (
    <View style={{ backgroundColor }}>
      {/* over the hero's edge: where that falls between two pixels, this ground would shine through as a line */}
      <View style={{ marginTop: -1 }}>
        <HomeScreenLogo />
      </View>
    </View>
  )
}
