import { useFocusEffect } from '@react-navigation/native'
import { type EffectCallback, useCallback, useEffectEvent } from 'react'

/**
 * Runs an effect when the screen gets the focus, and its cleanup when it loses it. Unlike with `useFocusEffect`, a re-render does not run
 * the effect again.
 */
export function useOnFocus(effect: EffectCallback) {
  // React Compiler would add `latestEffect` to the dependencies. It changes with each render, and the effect would run again.
  'use no memo'
  const latestEffect = useEffectEvent(effect)
  useFocusEffect(useCallback(() => latestEffect(), []))
}
