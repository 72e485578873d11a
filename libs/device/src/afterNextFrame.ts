import type { Unsubscribe } from './unsubscribe'

/** Runs the work after the next frame. */
export function afterNextFrame(work: () => void): Unsubscribe {
  let timer: ReturnType<typeof setTimeout>
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(work)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}
