import type { Unsubscribe } from './unsubscribe'

export function appUrl(path: string): string {
  return `${location.origin}/${path.replace(/^\//, '')}`
}

let removedLink: string | undefined

export function removeFromAddressBar(link: string) {
  removedLink = link
  // on a wide screen the app runs in a frame, and the page around it has the same URL (desktopFrame.web.ts)
  for (const page of window.frameElement ? [window, window.parent] : [window]) {
    if (page.location.href === link) page.history.replaceState(page.history.state, '', appUrl(''))
  }
}

let isInitialReported = false

export function onLink(opened: (url: string) => void): Unsubscribe {
  let ended = false
  const initial = location.href
  let last = initial
  // going back inside the app also fires `popstate`, but does not change the URL
  const notify = () => {
    // history entries from before the removal still have the link
    if (location.href === removedLink) removeFromAddressBar(removedLink)
    if (location.href === last) return
    last = location.href
    opened(last)
  }
  addEventListener('popstate', notify)
  queueMicrotask(() => {
    if (isInitialReported || ended) return
    isInitialReported = true
    opened(initial)
  })
  return () => {
    ended = true
    removeEventListener('popstate', notify)
  }
}
