import { Animated, type EasingFunction, Platform } from 'react-native'

/** Phones move a value beside the script; a browser has only the script. */
export const hasNativeDriver = Platform.OS !== 'web'

export const animateTo = (value: Animated.Value, toValue: number, duration: number, easing?: EasingFunction) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: hasNativeDriver })
