import type { ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'

/** One page of onboarding. */
export type OnboardingStep = {
  titleId: string
  /** appended to the title after a space */
  titleAddOn?: string
  descriptionId?: string
  imagePath?: ImageSourcePropType
  heroOverlay?: ReactNode
  /** renders the content; `value` is empty when the step starts */
  OnboardingComponent?: (value: string, setValue: (value: string) => void) => ReactNode
  /** a text id */
  buttonText?: string
  /** disables the button until there is a value */
  buttonInactive?: boolean
  /** runs before the next step, which follows even if this throws */
  onContinue?: (value?: string) => unknown
  /** above the button */
  stepActionsChildren?: ReactNode
  /** below the button */
  stepActionsFooter?: ReactNode
}
