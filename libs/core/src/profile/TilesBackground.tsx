import { View } from 'react-native'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    TilesBackground: object
  }
}

/** A background for the profile's tiles. The core does not use it: it is for brands with a profile layout of their own. */
export const TilesBackground = () => <View className="items-center justify-center" />
