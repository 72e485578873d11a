import type { LookProps } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { accountAccessVariants } from './accountAccessLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    AccountAccess: AccountAccessProps
  }
}

type AccountAccessProps = Omit<LookProps<{ default: Record<never, string> }, typeof accountAccessVariants>, 'zuColour'>

/** Explains the benefits of an account. */
export function AccountAccess({ className, classNames, zuStyle = accountAccessVariants }: AccountAccessProps) {
  const classes = zuStyle(classNames)
  return (
    <View className={classes.container(className)}>
      <View className={classes.body()}>
        <ZuText component="Onboarding" element="accountAccessBody" textId="OnboardingAccountAccessDescription" />
      </View>
    </View>
  )
}
