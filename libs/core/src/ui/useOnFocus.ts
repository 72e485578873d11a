import { useFocusEffect } from '@react-navigation/native'
import { type EffectCallback, useCallback, useEffectEvent } from 'react'

/** Begins with each visit to the screen, and what it gives back ends that. A new drawing is no new visit. */
export function useOnFocus(begin: EffectCallback) {
  // the compiler wants `latest` as a dependency, but that is new with each drawing and would count as a new visit
  'use no memo'
  const latest = useEffectEvent(begin)
  useFocusEffect(useCallback(() => latest(), []))
}
