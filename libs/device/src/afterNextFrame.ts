import type { Unsubscribe } from './unsubscribe'

/** Runs the work behind the next picture that the screen shows. */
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
