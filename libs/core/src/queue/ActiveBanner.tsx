import { useZuActivePalette } from '@core/brand/palettes'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Animated, Text, View } from 'react-native'
import { contentLeft } from './fastTrackLook'

const shineWidth = 70

/** Shown if the guest has an active session or a reservation. While `sweep` runs from 0 to 1, a highlight moves across the banner. */
export function ActiveBanner({ sweep }: { sweep: Animated.Value }) {
  const { canvas } = useZuActivePalette()
  const [width, setWidth] = useState(0)
  const translateX = sweep.interpolate({ inputRange: [0, 1], outputRange: [-shineWidth, width] })
  return (
    <View
      className="pointer-events-none min-h-[30px] justify-center overflow-hidden"
      style={{ backgroundColor: '#16B673', paddingLeft: contentLeft }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Text className="font-zu-extrabold text-[12px] leading-[16px] tracking-[2px]" style={{ color: canvas }}>
        RIZE ZURIR ACTIVE
      </Text>
      {width > 0 && (
        <Animated.View
          className="absolute inset-y-0 left-0"
          style={{ width: shineWidth, transform: [{ translateX }, { skewX: '-20deg' }] }}
        >
          <LinearGradient
            colors={['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.5)', 'rgba(255, 255, 255, 0)']}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={{ flex: 1 }}
          />
        </Animated.View>
      )}
    </View>
  )
}
