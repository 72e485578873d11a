import { View } from 'react-native'

const hills = [
  { left: '-10%', top: 32 },
  { left: '60%', top: 72 },
] as const

/** Two quiet hills at the foot of a screen that has little on it. */
export function Hills() {
  return (
    <View className="absolute inset-x-0 bottom-0 h-[150px] overflow-hidden" pointerEvents="none">
      {hills.map((hill) => (
        <View key={hill.top} className="absolute h-[300px] w-[300px] scale-x-[3] rounded-full bg-primary/[0.06]" style={hill} />
      ))}
    </View>
  )
}
