import { orAfter } from '@device/orAfter'

/** What a step has to save goes on by itself when the platform takes its time: no guest waits for that longer than so many ms. */
export const patiently = <Outcome>(saving: Promise<Outcome>) => orAfter<Outcome | undefined>(saving, 4000, undefined)
