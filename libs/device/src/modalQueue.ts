import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** A modal layer over the app; `around` is the layer that contains it, if any. */
export type Layer = { around?: Layer; isLeaving: boolean }

/**
 * iOS opens and closes modals one at a time. A modal that opens while another is still closing either never appears, or closes with it and
 * leaves a transparent view that blocks all touches (react-native#50152). Until that is fixed, all layers are registered here, and the next
 * one waits.
 */
const isOneByOne = Platform.OS === 'ios'
const layers = new Set<Layer>()
const waiting = new Set<() => void>()

/** iOS needs this time after the last render of a layer, even if it closes without an animation. */
const closeDelayMs = 100
let lastGone = 0

const lookAgain = () => {
  for (const look of waiting) look()
}

function when(isFree: () => boolean, work: () => void): Unsubscribe {
  const look = () => {
    if (!waiting.has(look) || !isFree()) return
    // `abs`, because the guest may set the clock back
    if (Math.abs(Date.now() - lastGone) < closeDelayMs) return void setTimeout(look, closeDelayMs)
    waiting.delete(look)
    work()
  }
  waiting.add(look)
  look()
  return () => void waiting.delete(look)
}

const isIn = (layer: Layer, outer: Layer): boolean => layer.around !== undefined && (layer.around === outer || isIn(layer.around, outer))

/**
 * Calls `show` as soon as no layer is open except those that contain this one. Call the returned function when the layer is no longer
 * rendered.
 */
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

/**
 * For everything else that appears over the app, such as a browser. Runs the work when no layer is closing, not even one that the same
 * press closes.
 */
export function afterModalsClosed<Result>(work: () => Promise<Result>): Promise<Result> {
  // browsers open a page only directly in the press
  if (!isOneByOne) return work()
  return new Promise((done) => {
    // a layer that the press closes reports that with the next render
    setTimeout(() => {
      when(
        () => ![...layers].some(({ isLeaving }) => isLeaving),
        () => done(work()),
      )
    })
  })
}
