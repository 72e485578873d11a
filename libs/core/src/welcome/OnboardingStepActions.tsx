import { useLook } from '@core/brand/useLook'
import PrimaryButton from '@core/ui/PrimaryButton'
import type { PropsWithChildren, ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useOnboardingContext } from './onboardingContext'
import { onboardingStepActionsColours, onboardingStepActionsVariants } from './onboardingStepActionsLook'

type OnboardingStepActionsProps = PropsWithChildren<{ buttonTextId?: string; footer?: ReactNode }>

/** The buttons of a step, fixed to the bottom of the screen. */
export function OnboardingStepActions({ buttonTextId, children, footer }: OnboardingStepActionsProps) {
  const { inactive, isFinalStep, isBusy, onContinue, onFinal } = useOnboardingContext()
  const { colours, classes } = useLook({}, onboardingStepActionsColours, onboardingStepActionsVariants)
  const { bottom } = useSafeAreaInsets()
  return (
    <View
      className={classes.container()}
      style={{ backgroundColor: colours.background, borderColor: colours.border, paddingBottom: bottom }}
    >
      {children}
      {buttonTextId && (
        <PrimaryButton
          buttonLabelId={buttonTextId}
          backgroundColour={colours.background}
          inactive={inactive}
          busy={isBusy}
          onClick={isFinalStep ? onFinal : onContinue}
        />
      )}
      {footer}
    </View>
  )
}
