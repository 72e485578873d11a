import type { AppState } from './appState'
import type { End } from './end'

export type { AppState }

export function appState(): AppState {
  return document.visibilityState === 'visible' ? 'active' : 'background'
}

export function onAppState(changed: (now: AppState, before: AppState) => void): End {
  let before = appState()
  const listen = () => {
    const now = appState()
    if (now === before) return
    const last = before
    before = now
    changed(now, last)
  }
  document.addEventListener('visibilitychange', listen)
  return () => document.removeEventListener('visibilitychange', listen)
}

export function afterInteractions(work: () => void): End {
  // Safari has no idle callback
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(work, 50)
    return () => clearTimeout(timer)
  }
  const id = requestIdleCallback(work, { timeout: 1000 })
  return () => cancelIdleCallback(id)
}

export function afterPaint(work: () => void): End {
  // a page that is out of sight draws nothing
  if (appState() !== 'active') {
    work()
    return () => {}
  }
  let timer: ReturnType<typeof setTimeout>
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(work)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}
