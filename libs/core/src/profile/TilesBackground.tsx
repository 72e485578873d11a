import { View } from 'react-native'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    TilesBackground: object
  }
}

/** A ground for the profile's tiles. The core has none: it is there for brands that lay out their own profile. */
export const TilesBackground = () => <View className="items-center justify-center" />
