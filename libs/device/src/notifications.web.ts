import type { Channel, PresentationOptions, Push } from './notifications'
import type { Unsubscribe } from './unsubscribe'

export type { Channel, PresentationOptions, Push }

// the browser version has no push service, so no push ever arrives

const nothing = () => {}

export const pushToken = async () => null

/** Only an installed web app has an icon for the badge. Elsewhere the browser accepts the number and ignores it. */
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
