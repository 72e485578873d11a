import { useZuActivePalette } from '@core/brand/palettes'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'

/** Shown while the code of a screen loads. */
export function ScreenLoading() {
  const { primary } = useZuActivePalette()
  return (
    <View className="flex-1 items-center justify-center bg-canvas">
      <Loader colour={primary} />
    </View>
  )
}
