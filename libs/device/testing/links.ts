import type { Unsubscribe } from '../src/unsubscribe'
import { phone } from './phone'

export const appUrl = (path: string) => `guest-app://${path.replace(/^\//, '')}`

export function removeFromAddressBar(_link: string): void {}

export function onLink(opened: (url: string) => void): Unsubscribe {
  let ended = false
  const end = phone.linked.add(opened)
  phone.hasLinkListener = true
  queueMicrotask(() => {
    const url = phone.startLink
    if (!url || ended) return
    phone.startLink = null
    opened(url)
  })
  return () => {
    ended = true
    end()
  }
}
