import type { End } from './end'

export function appAddress(path: string): string {
  return `${location.origin}/${path.replace(/^\//, '')}`
}

export function onLink(opened: (address: string) => void): End {
  let ended = false
  const first = location.href
  const tell = () => opened(location.href)
  addEventListener('popstate', tell)
  queueMicrotask(() => {
    if (!ended) opened(first)
  })
  return () => {
    ended = true
    removeEventListener('popstate', tell)
  }
}
