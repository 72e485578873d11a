import { afterNextFrame } from './afterNextFrame'
import type { AppState } from './appState'
import type { Unsubscribe } from './unsubscribe'

export type { AppState }

export function appState(): AppState {
  return document.visibilityState === 'visible' ? 'active' : 'background'
}

export function onAppState(changed: (now: AppState, before: AppState) => void): Unsubscribe {
  let before = appState()
  const handleChange = () => {
    const now = appState()
    if (now === before) return
    const last = before
    before = now
    changed(now, last)
  }
  document.addEventListener('visibilitychange', handleChange)
  return () => document.removeEventListener('visibilitychange', handleChange)
}

export function afterInteractions(work: () => void): Unsubscribe {
  // Safari does not support `requestIdleCallback`
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(work, 50)
    return () => clearTimeout(timer)
  }
  const id = requestIdleCallback(work, { timeout: 1000 })
  return () => cancelIdleCallback(id)
}

export function afterPaint(work: () => void): Unsubscribe {
  if (appState() === 'active') return afterNextFrame(work)
  // browsers do not paint hidden pages
  work()
  return () => {}
}
