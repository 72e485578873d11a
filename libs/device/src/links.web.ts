import type { Unsubscribe } from './unsubscribe'

export function appAddress(path: string): string {
  return `${location.origin}/${path.replace(/^\//, '')}`
}

let removed: string | undefined

export function removeFromAddress(link: string) {
  removed = link
  // on a wide screen the app runs in a frame, and the page around it has the same address (desktopFrame.web.ts)
  for (const page of window.frameElement ? [window, window.parent] : [window]) {
    if (page.location.href === link) page.history.replaceState(page.history.state, '', appAddress(''))
  }
}

let isFirstTold = false

export function onLink(opened: (address: string) => void): Unsubscribe {
  let ended = false
  const first = location.href
  let last = first
  // going back inside the app also fires `popstate`, but does not change the address
  const tell = () => {
    // history entries from before the removal still have the link
    if (location.href === removed) removeFromAddress(removed)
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
