import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** Something that lies over the app; `around` is the layer that it lies in itself. */
export type Layer = { around?: Layer; isLeaving: boolean }

/**
 * An iPhone closes and opens layers one after the other. What comes while another is still on its way out either never appears, or goes
 * with it and leaves a clear layer that swallows every touch (react-native#50152). Until that is mended, all of them are known here, and
 * what comes next waits.
 */
const isOneByOne = Platform.OS === 'ios'
const layers = new Set<Layer>()
const waiting = new Set<() => void>()

/** In ms: the phone needs it after our last drawing of a layer, also for one that goes without motion. */
const closeDelayMs = 100
let lastGone = 0

const lookAgain = () => {
  for (const look of waiting) look()
}

function when(isFree: () => boolean, work: () => void): Unsubscribe {
  const look = () => {
    if (!waiting.has(look) || !isFree()) return
    // a guest may set the phone's clock back
    if (Math.abs(Date.now() - lastGone) < closeDelayMs) return void setTimeout(look, closeDelayMs)
    waiting.delete(look)
    work()
  }
  waiting.add(look)
  look()
  return () => void waiting.delete(look)
}

const isIn = (layer: Layer, outer: Layer): boolean => layer.around !== undefined && (layer.around === outer || isIn(layer.around, outer))

/** Runs `show` as soon as nothing lies over the app but what this layer lies in. The end says that it is drawn no more. */
export function openModal(layer: Layer, show: () => void): Unsubscribe {
  if (!isOneByOne) {
    show()
    return () => {}
  }
  const endWait = when(
    () => [...layers].every((other) => isIn(layer, other)),
    () => {
      layers.add(layer)
      show()
    },
  )
  return () => {
    endWait()
    if (layers.delete(layer)) lastGone = Date.now()
    lookAgain()
  }
}

export function setModalLeaving(layer: Layer, isLeaving: boolean): void {
  layer.isLeaving = isLeaving
  lookAgain()
}

/** For whatever else shows something over the app: it begins when no layer is on its way out, not even one that the same press closes. */
export function afterModalsClosed<Result>(work: () => Promise<Result>): Promise<Result> {
  // a browser opens a page only in the moment of the press
  if (!isOneByOne) return work()
  return new Promise((done) => {
    // what the press has closed says so with the next drawing
    setTimeout(() => {
      when(
        () => ![...layers].some(({ isLeaving }) => isLeaving),
        () => done(work()),
      )
    })
  })
}
