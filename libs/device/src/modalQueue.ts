import { Platform } from 'react-native'
import type { Unsubscribe } from './unsubscribe'

/** A modal over the app; `parent` is the modal that contains it, if any. */
export type Layer = { parent?: Layer; isClosing: boolean }

/**
 * iOS opens and closes modals one at a time. A modal that opens while another is still closing either never appears, or closes with it and
 * leaves a transparent view that blocks all touches. So all layers are registered here, and a new one waits for the others.
 * Workaround: remove it when react-native#50152 is fixed.
 */
const needsQueue = Platform.OS === 'ios'
const layers = new Set<Layer>()
const queue = new Set<() => void>()

/** iOS needs this time after a layer was unmounted, even if it closes without an animation. */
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
 * On iOS, calls `show` as soon as no layers are open except those that contain this one. Elsewhere calls it immediately. Call the returned
 * function when the layer is unmounted.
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

export function setModalClosing(layer: Layer, isClosing: boolean): void {
  layer.isClosing = isClosing
  checkQueue()
}

/**
 * For opening anything other than a layer, such as a browser or a screen with a web page. Runs the work when no layer is closing, and also
 * waits for one that the current press is about to close.
 */
export function afterModalsClosed<Result>(work: () => Promise<Result>): Promise<Result> {
  // browsers block new pages that open later than in the press handler
  if (!needsQueue) return work()
  return new Promise((resolve) => {
    // a layer that the press closes calls `setModalClosing` only with the next render
    setTimeout(() => {
      runWhen(
        () => ![...layers].some(({ isClosing }) => isClosing),
        () => resolve(work()),
      )
    })
  })
}
