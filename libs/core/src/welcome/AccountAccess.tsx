import type { Look } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { accountAccessVariants } from './accountAccessLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    AccountAccess: AccountAccessProps
  }
}

type AccountAccessProps = Omit<Look<{ default: Record<never, string> }, typeof accountAccessVariants>, 'zuColour'>

/** Explains the benefits of an account. */
export function AccountAccess({ className, classNames, zuStyle = accountAccessVariants }: AccountAccessProps) {
  const slot = zuStyle(classNames)
  return (
    <View className={slot.container(className)}>
      <View className={slot.body()}>
        <ZuText component="Onboarding" element="accountAccessBody" textId="OnboardingAccountAccessDescription" />
      </View>
    </View>
  )
}
