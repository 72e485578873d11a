import type { Channel, PresentationOptions, Push } from '../src/notifications'
import type { Unsubscribe } from '../src/unsubscribe'
import { phone } from './phone'

export type { Channel, PresentationOptions, Push }

export const pushToken = async () => phone.token

export async function setBadge(count: number) {
  phone.badge = count
  // Android also clears the tray then
  if (count === 0) phone.tray = []
  return true
}

export async function clearNotifications() {
  phone.tray = []
}

export function showWhileActive(shown: PresentationOptions) {
  phone.shown = shown
}

export const setChannel = async (channel: Channel) => void phone.channels.set(channel.id, channel)

export const onPush = (received: (push: Push) => void): Unsubscribe => phone.pushed.add(received)

export function onPushOpened(opened: (push: Push) => void): Unsubscribe {
  const reportLastTap = () => {
    const push = phone.lastTap
    phone.lastTap = null
    if (push) opened(push)
  }
  const end = phone.tapped.add(reportLastTap)
  queueMicrotask(() => phone.tapped.notify())
  return end
}
