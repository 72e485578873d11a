import { Animated, type EasingFunction, Platform } from 'react-native'

/** Browsers run animations in JavaScript. */
export const hasNativeDriver = Platform.OS !== 'web'

export const animateTo = (value: Animated.Value, toValue: number, duration: number, easing?: EasingFunction) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: hasNativeDriver })
