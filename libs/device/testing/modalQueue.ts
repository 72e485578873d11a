import type { Layer } from '../src/modalQueue'
import type { Unsubscribe } from '../src/unsubscribe'

export type { Layer }

/** Opens each layer immediately, as on Android. */
export function openModal(_layer: Layer, show: () => void): Unsubscribe {
  show()
  return () => {}
}

export function setModalClosing(_layer: Layer, _isClosing: boolean): void {}

export const afterModalsClosed = <Result>(work: () => Promise<Result>): Promise<Result> => work()
