import { useZuBrand } from '@core/brand/brand'
import { useZuComponents } from '@core/brand/components'
import { useInternetAvailability } from '@core/state/useInternetAvailability'
import type { PropsWithChildren } from 'react'
import { Image, Pressable, ScrollView, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

type Choice = { label: string; onPress: () => void }

/** Stands in for a screen that is still to come: its title, and the ways on from it. */
export function PlaceholderScreen({
  title,
  text,
  choices,
  children,
}: PropsWithChildren<{ title: string; text?: string; choices: Choice[] }>) {
  const { bottom } = useSafeAreaInsets()
  return (
    <ScrollView className="flex-1 bg-canvas" contentContainerStyle={{ paddingBottom: bottom + 24 }}>
      <Hero />
      <View className="px-6 pt-2">
        <Text accessibilityRole="header" className="text-center font-bold text-[28px] text-textPrimary leading-[32px]">
          {title}
        </Text>
        {text && <Text className="mt-1 text-center font-normal text-[16px] text-textSecondary leading-[24px]">{text}</Text>}
        {children}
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
      </View>
    </ScrollView>
  )
}

/** The brand's picture; the page rises into it in one curve. */
function Hero() {
  const { heroCarousel } = useZuBrand()
  const VenueSwitcher = useZuComponents('VenueSwitcher')
  return (
    <View className="h-[320px] overflow-hidden">
      {heroCarousel?.defaultBackgroundImage && (
        <Image source={heroCarousel.defaultBackgroundImage} style={{ width: '100%', height: 'auto', aspectRatio: 1 }} accessible={false} />
      )}
      <View className="absolute top-[286px] left-[-100%] aspect-square w-[300%] rounded-full bg-canvas" />
      <View className="absolute inset-x-0 top-0">{VenueSwitcher && <VenueSwitcher />}</View>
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
