import type { End } from '../src/end'
import type { Layer } from '../src/layers'

export type { Layer }

/** All at once, as on Android. */
export function openLayer(_layer: Layer, show: () => void): End {
  show()
  return () => {}
}

export function tellLeaving(_layer: Layer, _isLeaving: boolean): void {}

export const afterLayers = <Result>(work: () => Promise<Result>): Promise<Result> => work()
