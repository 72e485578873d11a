import { withFallbackAfter } from '@device/withFallbackAfter'

/** Limits how long onboarding waits for a save. After 4 s it resolves to undefined, and the save continues in the background. */
export const withSaveTimeout = <Outcome>(saving: Promise<Outcome>) => withFallbackAfter<Outcome | undefined>(saving, 4000, undefined)
