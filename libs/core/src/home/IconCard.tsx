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
      <HomeScreenLogo />
    </View>
  )
}
