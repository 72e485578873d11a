import type { ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'

/** One page of the welcome. */
export type OnboardingStep = {
  titleId: string
  /** follows the title after a blank */
  titleAddOn?: string
  descriptionId?: string
  imagePath?: ImageSourcePropType
  heroOverlay?: ReactNode
  /** draws what is asked; the value is empty when a step begins */
  OnboardingComponent?: (value: string, setValue: (value: string) => void) => ReactNode
  buttonText?: string
  /** the button waits for a value */
  buttonInactive?: boolean
  /** the step's work; the next step comes even if that fails */
  onContinue?: (value?: string) => unknown
  /** above the button, and below it */
  stepActionsChildren?: ReactNode
  stepActionsFooter?: ReactNode
}
