import type { End } from './end'

export function appAddress(path: string): string {
  return `${location.origin}/${path.replace(/^\//, '')}`
}

let isFirstTold = false

export function onLink(opened: (address: string) => void): End {
  let ended = false
  const first = location.href
  let last = first
  // going back inside the app leaves the address as it is
  const tell = () => {
    if (location.href === last) return
    last = location.href
    opened(last)
  }
  addEventListener('popstate', tell)
  queueMicrotask(() => {
    if (isFirstTold || ended) return
    isFirstTold = true
    opened(first)
  })
  return () => {
    ended = true
    removeEventListener('popstate', tell)
  }
}
