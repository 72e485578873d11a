import type { AppState } from '../src/appState'
import type { Unsubscribe } from '../src/unsubscribe'
import { phone } from './phone'

export type { AppState }

export const appState = (): AppState => phone.state

export const onAppState = (changed: (now: AppState, before: AppState) => void): Unsubscribe => phone.stateChanged.add(changed)

export function afterInteractions(work: () => void): Unsubscribe {
  const { idleWork } = phone
  const own = () => work()
  idleWork.add(own)
  return () => void idleWork.delete(own)
}

/** Runs the work immediately, because nothing is painted in tests. */
export function afterPaint(work: () => void): Unsubscribe {
  work()
  return () => {}
}
