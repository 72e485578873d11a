import { View } from 'react-native'
import { AppLogo } from './AppLogo'

export function HomeScreenLogo() {
  return (
    <View className="w-full items-center bg-white py-3">
      <AppLogo testID="home-icon" />
    </View>
  )
}
