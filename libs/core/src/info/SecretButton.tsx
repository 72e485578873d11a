import { openInTabs } from '@core/ui/navigation/openInTabs'
import { type PropsWithChildren, useRef } from 'react'
import { Pressable } from 'react-native'

const TAPS_TO_SETTINGS = 7

/** For support: every seventh tap on what it holds opens the hidden settings. */
export function SecretButton({ children }: PropsWithChildren) {
  const taps = useRef(0)

  function tap() {
    taps.current += 1
    if (taps.current % TAPS_TO_SETTINGS === 0) openInTabs('Info', { screen: 'HiddenSettingsScreen' })
  }

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={tap}>
      {children}
    </Pressable>
  )
}
