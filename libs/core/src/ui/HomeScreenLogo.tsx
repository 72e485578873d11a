import { View } from 'react-native'
import { AppLogo } from './AppLogo'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    HomeScreenLogo: object
  }
}

export function HomeScreenLogo() {
  return (
    <View className="w-full items-center bg-white py-3">
      <AppLogo testID="home-icon" />
    </View>
  )
}
