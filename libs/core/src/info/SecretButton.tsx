import { openInTabs } from '@core/ui/navigation/openInTabs'
import { Pressable } from '@widgets/Pressable'
import { type PropsWithChildren, useRef } from 'react'

const TAPS_TO_SETTINGS = 7

/** Opens the hidden settings at every seventh tap on its children, for support. */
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
