import type { Place } from '@device/distance'
import { currentFix, type Fix, lastFix } from '@device/location'
import { orAfter } from '@device/orAfter'
import { checkPermission } from '@device/permission'

const patience = 3000
const maxAge = 120_000

/** Where the device is, or was two minutes ago at the earliest. Asks the guest for nothing and never waits long. */
export async function getUserLocationForGeofenceRegistration(): Promise<(Place & Pick<Fix, 'accuracy'>) | undefined> {
  // a browser would put the question to the guest
  if ((await checkPermission('location')) !== 'granted') return undefined
  const fix =
    (await orAfter<Fix | null>(
      currentFix('balanced').catch(() => null),
      patience,
      null,
    )) ?? (await lastFix({ maxAge }))
  return fix ? { latitude: fix.latitude, longitude: fix.longitude, accuracy: fix.accuracy } : undefined
}
