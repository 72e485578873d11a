import type { Unsubscribe } from '../src/unsubscribe'
import { phone } from './phone'

export const appAddress = (path: string) => `guest-app://${path.replace(/^\//, '')}`

export function removeFromAddressBar(_link: string): void {}

export function onLink(opened: (address: string) => void): Unsubscribe {
  let ended = false
  const end = phone.linked.add(opened)
  phone.hasLinkListener = true
  queueMicrotask(() => {
    const address = phone.startLink
    if (!address || ended) return
    phone.startLink = null
    opened(address)
  })
  return () => {
    ended = true
    end()
  }
}
