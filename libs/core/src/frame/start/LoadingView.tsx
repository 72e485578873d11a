import { Text, View } from 'react-native'

/** Stands before any brand is known. */
export function LoadingView() {
  return (
    <View className="flex-1 items-center justify-center">
      <Text className="text-[16px] leading-[24px] text-g2">Loading…</Text>
    </View>
  )
}
