import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { View } from 'react-native'

/** The hero, the logo and the next card overlap by this much, because the background would show through a seam at a fractional pixel. */
export const seamOverlap = 1

/** The logo below the hero, for brands whose strip does not contain it. */
export function IconCard() {
  const HomeScreenLogo = useZuComponents('HomeScreenLogo')
  const backgroundColor = useFirstColour('colourBackground', '#ffffff')
  if (!HomeScreenLogo) return null
  return (
    <View style={{ backgroundColor, paddingBottom: seamOverlap }}>
      <View style={{ marginTop: -seamOverlap }}>
        <HomeScreenLogo />
      </View>
    </View>
  )
}
