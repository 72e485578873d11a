import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** A modal layer over the app; `around` is the layer that contains it, if any. */
export type Layer = { parent?: Layer; isClosing: boolean }

/**
 * iOS opens and closes modals one at a time. A modal that opens while another is still closing either never appears, or closes with it and
 * leaves a transparent view that blocks all touches (react-native#50152). Until that is fixed, all layers are registered here, and the next
 * one waits.
 */
const needsQueue = Platform.OS === 'ios'
const layers = new Set<Layer>()
const queue = new Set<() => void>()

/** iOS needs this time after the last render of a layer, even if it closes without an animation. */
const closeDelayMs = 100
let lastClosedAt = 0

const checkQueue = () => {
  for (const check of queue) check()
}

function runWhen(isFree: () => boolean, work: () => void): Unsubscribe {
  const check = () => {
    if (!queue.has(check) || !isFree()) return
    // `abs`, because the guest may set the clock back
    if (Math.abs(Date.now() - lastClosedAt) < closeDelayMs) return void setTimeout(check, closeDelayMs)
    queue.delete(check)
    work()
  }
  queue.add(check)
  check()
  return () => void queue.delete(check)
}

const isInside = (layer: Layer, outer: Layer): boolean =>
  layer.parent !== undefined && (layer.parent === outer || isInside(layer.parent, outer))

/**
 * Calls `show` as soon as no layer is open except those that contain this one. Call the returned function when the layer is no longer
 * rendered.
 */
export function openModal(layer: Layer, show: () => void): Unsubscribe {
  if (!needsQueue) {
    show()
    return () => {}
  }
  const cancel = runWhen(
    () => [...layers].every((other) => isInside(layer, other)),
    () => {
      layers.add(layer)
      show()
    },
  )
  return () => {
    cancel()
    if (layers.delete(layer)) lastClosedAt = Date.now()
    checkQueue()
  }
}

export function setModalClosing(layer: Layer, isLeaving: boolean): void {
  layer.isClosing = isLeaving
  checkQueue()
}

/**
 * For everything else that appears over the app, such as a browser. Runs the work when no layer is closing, not even one that the same
 * press closes.
 */
export function afterModalsClosed<Result>(work: () => Promise<Result>): Promise<Result> {
  // browsers open a page only directly in the press
  if (!needsQueue) return work()
  return new Promise((resolve) => {
    // a layer that the press closes reports that with the next render
    setTimeout(() => {
      runWhen(
        () => ![...layers].some(({ isClosing }) => isClosing),
        () => resolve(work()),
      )
    })
  })
}
