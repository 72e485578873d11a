import { isRegistered, setGeofences } from '@device/background'
import { getItem, removeItem, setItem } from '@device/keyValue'
import { checkPermission } from '@device/permission'
import { BackgroundTaskNames } from './backgroundTaskNames'
import { getUserLocationForGeofenceRegistration } from './currentPosition'
import { isLocationInsideGeofence } from './geofenceDistance'
import { isDynamicGeofence, selectGeofencesForRegistration } from './geofenceSelection'
import { clearGeofenceStateCache, retainGeofenceRegionStates } from './geofenceStates'
import { buildDefaultGeofenceMetadata, type GeofenceMetadataMap, type GeofenceRegion } from './geofencing'

// storage keys; background tasks have no store and read the registered geofences from here
export const REGISTERED_GEOFENCES = 'registered-geofences'
export const REGISTERED_GEOFENCES_UPDATED_AT = 'registered-geofences-updated-at'
export const REGISTERED_GEOFENCE_SIGNATURE = 'registered-geofence-signature'

/** The last registration, as far as this process knows. */
let lastRegistration: { fences?: GeofenceRegion[]; signature?: string; time?: number } = {}

const read = (key: string) => getItem(key).catch(() => null)
const write = (key: string, value: string) => setItem(key, value).catch(() => {})

export async function getRegisteredGeofencesAsync(): Promise<GeofenceRegion[]> {
  if (lastRegistration.fences?.length) return lastRegistration.fences
  try {
    const stored = JSON.parse((await read(REGISTERED_GEOFENCES)) ?? '')
    if (Array.isArray(stored)) lastRegistration.fences = stored
  } catch {
    // treat unreadable data as missing
  }
  return lastRegistration.fences ?? []
}

export async function getRegisteredDynamicUserLocationGeofenceAsync(): Promise<GeofenceRegion | undefined> {
  return (await getRegisteredGeofencesAsync()).find(isDynamicGeofence)
}

/** Returns a timestamp in ms. */
export async function getLastGeofenceRegistrationTimeAsync(): Promise<number | undefined> {
  if (lastRegistration.time) return lastRegistration.time
  const stored = Number.parseFloat((await read(REGISTERED_GEOFENCES_UPDATED_AT)) ?? '')
  return Number.isFinite(stored) ? stored : undefined
}

/** Makes the next registration reach the phone, even if the selection has not changed. */
export async function clearGeofenceRegistrationSquelch(): Promise<void> {
  lastRegistration = {}
  clearGeofenceStateCache()
  await removeItem(REGISTERED_GEOFENCE_SIGNATURE).catch(() => {})
}

/** Identifies a selection of geofences. Ignores the circle around the device, whose centre always differs. */
const signatureOf = (fences: GeofenceRegion[]) =>
  JSON.stringify(
    fences
      .filter((fence) => !isDynamicGeofence(fence))
      .map(({ identifier, latitude, longitude, radius }) => ({ identifier, latitude, longitude, radius })),
  )

/**
 * Selects the most important geofences near the device, registers them unless the phone already has them, and returns them. Without the
 * permission, it unregisters all, and only returns the selection. Without a position, it keeps the last registration, if there is one.
 */
export async function registerNearestGeofencesAsync(
  fences: GeofenceRegion[],
  metadata: GeofenceMetadataMap = buildDefaultGeofenceMetadata(fences),
): Promise<GeofenceRegion[]> {
  const isAllowed = (await checkPermission('locationAlways')) === 'granted'
  // iOS loses the task if it starts the app before a restarted phone is unlocked, but our storage still lists the geofences as registered
  const isTaskRegistered = await isRegistered(BackgroundTaskNames.BackgroundGeofencing)
  if (!isAllowed || !isTaskRegistered) {
    // without the permission Android drops the geofences for good, and iOS would keep trying to start them
    await setGeofences(BackgroundTaskNames.BackgroundGeofencing, [])
    await clearGeofenceRegistrationSquelch()
  }
  const position = await getUserLocationForGeofenceRegistration()
  const registered = await getRegisteredGeofencesAsync()
  lastRegistration.signature ??= (await read(REGISTERED_GEOFENCE_SIGNATURE)) ?? undefined
  if (!position && registered.length > 0 && lastRegistration.signature) {
    console.info('[geofenceRegistration] Keeping the existing registration, no device location available')
    return registered
  }

  const chosen = selectGeofencesForRegistration(fences, position, metadata)
  const signature = signatureOf(chosen)
  const deviceCircle = registered.find(isDynamicGeofence)
  const isStillNear = !position || (deviceCircle && isLocationInsideGeofence(position, deviceCircle))
  if (signature === lastRegistration.signature && isStillNear) return registered.length > 0 ? registered : chosen

  const regions = chosen.map(({ state, ...fence }) => fence)
  // the phone drops the previous geofences even if it refuses the new ones
  await clearGeofenceRegistrationSquelch()
  if (!(await setGeofences(BackgroundTaskNames.BackgroundGeofencing, regions))) return chosen

  lastRegistration = { fences: chosen, signature, time: Date.now() }
  await Promise.all([
    write(REGISTERED_GEOFENCES, JSON.stringify(chosen)),
    write(REGISTERED_GEOFENCES_UPDATED_AT, String(lastRegistration.time)),
    write(REGISTERED_GEOFENCE_SIGNATURE, signature),
  ])
  await retainGeofenceRegionStates(chosen.map(({ identifier }) => identifier))
  console.info(`[geofenceRegistration] Registered ${chosen.length} geofences from ${fences.length} source geofences`)
  return chosen
}
