import type { Place } from '@device/distance'
import { getCurrentPosition, getLastKnownPosition, type Position } from '@device/location'
import { checkPermission } from '@device/permission'
import { withFallbackAfter } from '@device/withFallbackAfter'

const positionTimeoutMs = 3000
const maxAge = 120_000

/** Where the device is, or was two minutes ago at the earliest. Asks the guest for nothing and never waits long. */
export async function getUserLocationForGeofenceRegistration(): Promise<(Place & Pick<Position, 'accuracy'>) | undefined> {
  // a browser would put the question to the guest
  if ((await checkPermission('location')) !== 'granted') return undefined
  const fix =
    (await withFallbackAfter<Position | null>(
      getCurrentPosition('balanced').catch(() => null),
      positionTimeoutMs,
      null,
    )) ?? (await getLastKnownPosition({ maxAge }))
  return fix ? { latitude: fix.latitude, longitude: fix.longitude, accuracy: fix.accuracy } : undefined
}
