import type { Channel, Push, Shown } from './notifications'
import type { Unsubscribe } from './unsubscribe'

export type { Channel, Push, Shown }

// no push service is set up for the browser: nothing is received, nothing opened

const nothing = () => {}

export const pushToken = async () => null

/** Only an installed page has an icon to show it on; elsewhere the browser takes the number and drops it. */
export async function setBadge(count: number): Promise<boolean> {
  if (!navigator.setAppBadge || !matchMedia('(display-mode: standalone)').matches) return false
  return navigator.setAppBadge(count).then(
    () => true,
    () => false,
  )
}

export async function clearNotifications(): Promise<void> {}

export function showWhileActive(): void {}

export async function setChannel(): Promise<void> {}

export const onPush = (): Unsubscribe => nothing

export const onPushOpened = (): Unsubscribe => nothing
