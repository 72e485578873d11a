import * as keyValue from '@device/keyValue'
import { uuid } from '@device/random'
import { reporters } from '@device/reports'

/** Names of events that several places log. */
export const AnalyticsEvents = {
  SELECT_CONTENT: 'select_content',
  VIEW: 'screen_view',
  PROFILE_SKI_TRACKING_TAP: 'profile_ski_tracking_tap',
} as const

/** Settles when the platform's logger has taken the event. A build without a logger drops it. */
export async function logFirebaseEvent(event: string, withDeviceId: boolean, parameters: Record<string, unknown> = {}): Promise<void> {
  const deviceId = withDeviceId && (await getOrCreateUniqueId())
  await reporters().analytics?.log(event, { ...parameters, ...(deviceId && { unique_device_id: deviceId }) })
}

/** Sends an event on its way: nobody waits for analytics, and nothing fails with them. `at`, in ms since 1970, becomes its `timestamp`. */
export function report(event: string, parameters?: Record<string, unknown>, at?: number) {
  logFirebaseEvent(event, true, { ...parameters, ...(at && { timestamp: String(at) }) }).catch(() => {})
}

let pending: Promise<string | null> | undefined

/** Names the install in analytics only: it is not the app user id. Null when storage fails. */
export function getOrCreateUniqueId(): Promise<string | null> {
  // a first start logs several events at once: they must not count as several devices
  pending ??= readOrCreate().finally(() => {
    pending = undefined
  })
  return pending
}

async function readOrCreate() {
  try {
    const stored = await keyValue.getItem('unique_device_id')
    if (stored) return stored
    const created = uuid()
    await keyValue.setItem('unique_device_id', created)
    return created
  } catch (error) {
    console.error('Error getting or creating unique ID:', error)
    return null
  }
}
