import { useInternetAvailability } from '@core/state/useInternetAvailability'
import { Pressable, ScrollView, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Hills } from './Hills'

type Choice = { label: string; onPress: () => void }

/** Stands in for a screen that is still to come: its title, and the ways on from it. */
export function PlaceholderScreen({ title, text, choices }: { title: string; text?: string; choices: Choice[] }) {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <View className="flex-1 bg-canvas">
      <Hills />
      <ScrollView
        contentContainerClassName="grow justify-center px-6"
        contentContainerStyle={{ paddingTop: top + 24, paddingBottom: bottom + 24 }}
      >
        <Text accessibilityRole="header" className="font-bold text-[28px] text-textPrimary leading-[32px]">
          {title}
        </Text>
        {text && <Text className="mt-1 font-normal text-[16px] text-textSecondary leading-[24px]">{text}</Text>}
        <View className="mt-6 gap-3">
          {choices.map(({ label, onPress }) => (
            <Pressable
              key={label}
              accessibilityRole="button"
              onPress={onPress}
              className="h-14 items-center justify-center rounded-xl bg-primary active:scale-[0.98] active:opacity-70"
            >
              <Text className="font-bold text-[16px] text-canvas leading-[24px]">{label}</Text>
            </Pressable>
          ))}
        </View>
        <OfflineNotice />
      </ScrollView>
    </View>
  )
}

function OfflineNotice() {
  const { isConnected } = useInternetAvailability()
  if (isConnected !== false) return null
  return (
    <View accessibilityRole="alert" className="mt-6 rounded-2xl bg-g5 p-4">
      <Text className="font-semibold text-[14px] text-textPrimary leading-[20px]">You are offline</Text>
      <Text className="font-normal text-[14px] text-textSecondary leading-[20px]">
        What is stored stays. The rest comes back with the connection.
      </Text>
    </View>
  )
}
