import { orAfter } from '@device/orAfter'

/** A guest waits for what a step saves, but not longer than 4 s. The saving goes on without him, and the answer is undefined. */
export const patiently = <Outcome>(saving: Promise<Outcome>) => orAfter<Outcome | undefined>(saving, 4000, undefined)
