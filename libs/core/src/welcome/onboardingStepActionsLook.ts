import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const onboardingStepActionsColours = { default: { background: 'G5', border: 'G4' } } satisfies ComponentColourTable

export const onboardingStepActionsVariants = createVariants({ container: 'mt-auto border-t pb-4' })
