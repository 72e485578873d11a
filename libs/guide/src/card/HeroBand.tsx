import { StyleSheet, View } from 'react-native'
import { CachedImageBackground } from '../images/CachedImage'

type HeroBandProps = {
  hero?: { imageUrl?: string; overlay?: string }
  accentColor?: string
  height?: number
}

export const HeroBand = ({ hero, accentColor = '#0083BF', height = 110 }: HeroBandProps) => (
  <View style={{ height, overflow: 'hidden', backgroundColor: accentColor }}>
    {hero?.imageUrl && (
      <CachedImageBackground uri={hero.imageUrl} style={StyleSheet.absoluteFill}>
        {hero.overlay && <View style={[StyleSheet.absoluteFill, { backgroundColor: hero.overlay }]} />}
      </CachedImageBackground>
    )}
  </View>
)
