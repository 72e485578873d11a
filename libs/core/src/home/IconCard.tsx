import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { View } from 'react-native'

/** how far the parts of a home's head reach into each other, and under the card that follows */
export const overlap = 1

/** The logo under the hero, where the brand has not drawn it into the strip. */
export function IconCard() {
  const HomeScreenLogo = useZuComponents('HomeScreenLogo')
  const backgroundColor = useFirstColour('colourBackground', '#ffffff')
  if (!HomeScreenLogo) return null
  return (
    // over the hero's edge, and on under the next card: where an edge falls between two pixels, what lies below would shine through
    <View style={{ backgroundColor, paddingBottom: overlap }}>
      <View style={{ marginTop: -overlap }}>
        <HomeScreenLogo />
      </View>
    </View>
  )
}
