import { useZuActivePalette } from '@core/brand/palettes'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'

/** Shown until the screen's ride or reservation is loaded. */
export function QueueLoading() {
  const { primary } = useZuActivePalette()
  return (
    <View className="flex-1 items-center justify-center bg-white">
      <Loader colour={primary} label="Loading" />
    </View>
  )
}
