import { withFallbackAfter } from '@device/withFallbackAfter'

/** A guest waits for what a step saves, but not longer than 4 s. The saving goes on without him, and the answer is undefined. */
export const withSaveTimeout = <Outcome>(saving: Promise<Outcome>) => withFallbackAfter<Outcome | undefined>(saving, 4000, undefined)
