import type { End } from './end'

/** Runs the work behind the next picture that the screen shows. */
export function onNextPicture(work: () => void): End {
  let timer: ReturnType<typeof setTimeout>
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(work)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}
