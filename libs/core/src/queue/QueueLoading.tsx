import { useZuActivePalette } from '@core/brand/palettes'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'

/** In place of a page whose ride or reservation is not known yet. */
export function QueueLoading() {
  const { primary } = useZuActivePalette()
  return (
    <View className="flex-1 items-center justify-center bg-white">
      <Loader colour={primary} label="Loading" />
    </View>
  )
}
