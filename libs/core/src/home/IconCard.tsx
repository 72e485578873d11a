import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { View } from 'react-native'

/** By how much the hero, the logo and the next card overlap: at fractional pixels, the background would show through between them. */
export const overlap = 1

/** The logo below the hero, for brands whose strip does not contain it. */
export function IconCard() {
  const HomeScreenLogo = useZuComponents('HomeScreenLogo')
  const backgroundColor = useFirstColour('colourBackground', '#ffffff')
  if (!HomeScreenLogo) return null
  return (
    <View style={{ backgroundColor, paddingBottom: overlap }}>
      <View style={{ marginTop: -overlap }}>
        <HomeScreenLogo />
      </View>
    </View>
  )
}
