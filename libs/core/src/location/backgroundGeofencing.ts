import { describeFailure } from '@core/state/store/describeFailure'
import { defineGeofenceTask, type GeofenceCrossing } from '@device/background'
import type { Coordinates } from '@device/distance'
import { runExclusive } from '@device/runExclusive'
import { refreshActiveGeofencesFromLocation } from './activeGeofences'
import { ensureBackgroundLocationUpdates, getDistanceIntervalForInsideGeofences } from './backgroundInterval'
import { postLocationDataAsync } from './backgroundReports'
import { backgroundState, resetBackgroundState } from './backgroundState'
import { BackgroundTaskNames } from './backgroundTaskNames'
import { getUserLocationForGeofenceRegistration } from './currentPosition'
import { isLocationInsideGeofence } from './geofenceDistance'
import { recalculateGeofencesFromBackgroundEvent } from './geofenceRecalculation'
import { clearGeofenceRegistrationSquelch, getRegisteredDynamicUserLocationGeofenceAsync } from './geofenceRegistration'
import { DYNAMIC_USER_LOCATION_GEOFENCE_ID } from './geofenceSelection'
import { getGeofenceRegionStateAsync, recordGeofenceRegionStateAsync } from './geofenceStates'
import { shouldTrustGeofenceEvent } from './geofenceTrust'
import { type GeofenceRegion, getOriginalIdentifierFallback } from './geofencing'
import { getPersistedAllVenueGeofencingDataAsync } from './persistedGeofences'

/** The platform's names for entering and leaving a geofence. */
export const GeofenceEvents = { Enter: 'ENTER', Exit: 'EXIT' } as const
export type GeofenceEvent = (typeof GeofenceEvents)[keyof typeof GeofenceEvents]

export function defineBackgroundGeofencingTask() {
  resetBackgroundState()
  defineGeofenceTask(BackgroundTaskNames.BackgroundGeofencing, async ({ data, error }) => {
    if (error) {
      console.warn(BackgroundTaskNames.BackgroundGeofencing, describeFailure(error))
      // Android has removed all geofences, for example with location services off: let the next registration reach the phone. On iOS they
      // still exist, and registering them again does no harm.
      return clearGeofenceRegistrationSquelch()
    }
    // handle the events of a geofence in order: an exit before its enter would be ignored, and the guest would count as inside for good
    await runExclusive(`crossing of ${data.identifier}`, () => handleCrossing(data))
  })
}

async function handleCrossing({ type, identifier }: GeofenceCrossing) {
  const event = type === 'exit' ? GeofenceEvents.Exit : GeofenceEvents.Enter
  const logLine = `${backgroundState.tag} : [BackgroundGeofencing] ${event} - geofence identifier: ${identifier}`
  if (identifier === DYNAMIC_USER_LOCATION_GEOFENCE_ID) {
    console.info(logLine)
    if (type === 'exit') await recalculateGeofencesFromBackgroundEvent('dynamic')
    return
  }

  const position = await getUserLocationForGeofenceRegistration()
  if (!position) {
    const reason = 'no current or last known device location is available'
    console.info(`[BackgroundGeofencing] bailing out of ${event} for ${identifier} because ${reason}`)
    return
  }

  const { geofenceData, geofenceMetadata } = await getPersistedAllVenueGeofencingDataAsync()
  const fence = geofenceData.find((known) => known.identifier === identifier)
  if (!shouldTrustGeofenceEvent(type, position, fence)) return

  const state = type === 'exit' ? 'outside' : 'inside'
  if ((await getGeofenceRegionStateAsync(identifier)) === state) return
  await recordGeofenceRegionStateAsync(identifier, state)

  const inside = getInsideGeofenceIdentifiers(position, geofenceData, identifier, type)
  await ensureBackgroundLocationUpdates(getDistanceIntervalForInsideGeofences(inside, geofenceMetadata))

  console.info(logLine)
  const location = { lat: position.latitude, lon: position.longitude, horizontalAccuracy: position.accuracy ?? 0 }
  const reportedIdentifier = geofenceMetadata[identifier]?.originalIdentifier ?? getOriginalIdentifierFallback(identifier)
  await postLocationDataAsync(location, reportedIdentifier, event).catch((error) => handleBackgroundPostError(type, error))

  const deviceCircle = await getRegisteredDynamicUserLocationGeofenceAsync()
  if (deviceCircle && !isLocationInsideGeofence(position, deviceCircle)) await recalculateGeofencesFromBackgroundEvent('outside-dynamic')
}

/** Returns the geofences that contain the guest. For the one just crossed, the phone's event is more reliable than the position. */
function getInsideGeofenceIdentifiers(
  position: Coordinates,
  fences: GeofenceRegion[],
  crossed: string,
  type: GeofenceCrossing['type'],
): string[] {
  const others = refreshActiveGeofencesFromLocation(position, fences).filter((identifier) => identifier !== crossed)
  return type === 'enter' ? [...others, crossed] : others
}

function handleBackgroundPostError(kind: GeofenceCrossing['type'], error: unknown) {
  if (!(error instanceof Error) || error.message !== 'no background auth storage yet') {
    console.warn(`[BackgroundGeofencing] ${kind} post failed`, describeFailure(error))
    return
  }
  if (!backgroundState.hasLoggedMissingAuth)
    console.info('[BackgroundGeofencing] skipping geofence post until background auth storage is ready')
  backgroundState.hasLoggedMissingAuth = true
}
