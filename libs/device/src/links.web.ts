import type { End } from './end'

export function appAddress(path: string): string {
  return `${location.origin}/${path.replace(/^\//, '')}`
}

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
    if (!ended) opened(first)
  })
  return () => {
    ended = true
    removeEventListener('popstate', tell)
  }
}
