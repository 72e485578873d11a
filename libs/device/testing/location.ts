import type { End } from '../src/end'
import type { Accuracy, Fix, WatchOptions } from '../src/location'
import { phone } from './phone'

export type { Accuracy, Fix, WatchOptions }

const refused = () => (phone.permissions.location === 'granted' ? null : new Error('The guest has not allowed the position'))

export const locationIsOn = async () => phone.locationIsOn

/** Waits for `phone.moveTo`, as a phone waits for its satellites. */
export async function currentFix(_accuracy?: Accuracy): Promise<Fix> {
  const error = refused()
  if (error) throw error
  if (phone.place) return phone.place
  return new Promise((found) => {
    const end = phone.moved.add((fix) => {
      end()
      found(fix)
    })
  })
}

export async function lastFix({ maxAge, radius = Number.POSITIVE_INFINITY }: { maxAge: number; radius?: number }): Promise<Fix | null> {
  const { place } = phone
  if (refused() || !place || Date.now() - place.time > maxAge) return null
  return (place.accuracy ?? 0) > radius ? null : place
}

export function watchFix(_options: WatchOptions, onFix: (fix: Fix) => void, onFail?: (error: Error) => void): End {
  let end: End | undefined
  let ended = false
  queueMicrotask(() => {
    if (ended) return
    const error = refused()
    if (error) return onFail?.(error)
    end = phone.moved.add(onFix)
    if (phone.place) onFix(phone.place)
  })
  return () => {
    ended = true
    end?.()
  }
}
