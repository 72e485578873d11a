import type { Accuracy, Position, WatchOptions } from '../src/location'
import type { Unsubscribe } from '../src/unsubscribe'
import { phone } from './phone'

export type { Accuracy, Position, WatchOptions }

const permissionError = () => (phone.permissions.location === 'granted' ? null : new Error('The location permission is missing'))

export const locationIsOn = async () => phone.locationIsOn

/** Waits for `phone.moveTo` if there is no position yet. */
export async function getCurrentPosition(_accuracy?: Accuracy): Promise<Position> {
  const error = permissionError()
  if (error) throw error
  if (phone.place) return phone.place
  return new Promise((resolve) => {
    const end = phone.moved.add((fix) => {
      end()
      resolve(fix)
    })
  })
}

export async function getLastKnownPosition({
  maxAge,
  radius = Number.POSITIVE_INFINITY,
}: {
  maxAge: number
  radius?: number
}): Promise<Position | null> {
  const { place } = phone
  if (permissionError() || !place || Date.now() - place.time > maxAge) return null
  return (place.accuracy ?? 0) > radius ? null : place
}

export function watchPosition(_options: WatchOptions, onFix: (fix: Position) => void, onFail?: (error: Error) => void): Unsubscribe {
  let end: Unsubscribe | undefined
  let ended = false
  queueMicrotask(() => {
    if (ended) return
    const error = permissionError()
    if (error) return onFail?.(error)
    end = phone.moved.add(onFix)
    if (phone.place) onFix(phone.place)
  })
  return () => {
    ended = true
    end?.()
  }
}
