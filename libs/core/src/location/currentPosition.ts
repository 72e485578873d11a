import type { Coordinates } from '@device/distance'
import { getCurrentPosition, getLastKnownPosition, type Position } from '@device/location'
import { checkPermission } from '@device/permission'
import { withFallbackAfter } from '@device/withFallbackAfter'

const positionTimeoutMs = 3000
const maxAgeMs = 120_000

/**
 * Returns the current position, or the last known one if it is not older than two minutes. Never asks for the permission, and waits three
 * seconds at most.
 */
export async function getUserLocationForGeofenceRegistration(): Promise<(Coordinates & Pick<Position, 'accuracy'>) | undefined> {
  // without the permission, reading the position would make a browser ask the guest for it
  if ((await checkPermission('location')) !== 'granted') return undefined
  const fix =
    (await withFallbackAfter<Position | null>(
      getCurrentPosition('balanced').catch(() => null),
      positionTimeoutMs,
      null,
    )) ?? (await getLastKnownPosition({ maxAge: maxAgeMs }))
  return fix ? { latitude: fix.latitude, longitude: fix.longitude, accuracy: fix.accuracy } : undefined
}
