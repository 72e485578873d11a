import { describeFailure } from '@core/state/store/describeFailure'
import { appState } from '@device/appState'
import { startLocationUpdates, stopLocationUpdates } from '@device/background'
import type { Coordinates } from '@device/distance'
import { getItem, removeItem, setItem } from '@device/keyValue'
import { runExclusive } from '@device/runExclusive'
import { refreshActiveGeofencesFromLocation } from './activeGeofences'
import { backgroundState } from './backgroundState'
import { BackgroundTaskNames } from './backgroundTaskNames'
import { type GeofenceMetadataMap, getValidReportThresholdInsideMeters, isVenueGeofenceIdentifier } from './geofencing'
import { DISTANCE_INTERVAL_IN_METRES_INSIDE_VENUE, DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE } from './locationIntervals'
import { LOCATION_OPTIONS_IN_VENUE, LOCATION_OPTIONS_OUT_VENUE } from './locationOptions'
import { getPersistedAllVenueGeofencingDataAsync } from './persistedGeofences'

export const APPLIED_BACKGROUND_LOCATION_INTERVAL = 'applied-background-location-interval'

/** Distance between two background positions, in metres. With "none" there are no position updates, and only geofences wake the app. */
export type BackgroundInterval = 'none' | number

/** Returns the shortest distance that any of these geofences asks for, or "none" for an empty list. */
export function getDistanceIntervalForInsideGeofences(identifiers: string[], metadata: GeofenceMetadataMap): BackgroundInterval {
  if (identifiers.length === 0) return 'none'
  const intervals = identifiers.map((identifier) => {
    const threshold = getValidReportThresholdInsideMeters(metadata[identifier]?.reportThresholdInsideMeters)
    if (threshold) return threshold
    return isVenueGeofenceIdentifier(identifier) ? DISTANCE_INTERVAL_IN_METRES_INSIDE_VENUE : DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE
  })
  return Math.min(...intervals)
}

async function getAppliedBackgroundLocationIntervalAsync(): Promise<BackgroundInterval | undefined> {
  if (backgroundState.interval) return backgroundState.interval
  const stored = await getItem(APPLIED_BACKGROUND_LOCATION_INTERVAL).catch(() => null)
  const interval = stored === 'none' ? stored : Number.parseFloat(stored ?? '')
  if (interval === 'none' || Number.isFinite(interval)) backgroundState.interval ??= interval
  return backgroundState.interval
}

/** Starts, changes or stops background position updates. Runs one change at a time: each may be slow, and the last call must win. */
export const ensureBackgroundLocationUpdates = (interval: BackgroundInterval): Promise<void> =>
  runExclusive('background interval', async () => {
    if (interval === backgroundState.interval) return
    backgroundState.interval = interval
    await stopLocationUpdates(BackgroundTaskNames.BackgroundLocationUpdate).catch(() => {})
    try {
      if (interval !== 'none') await startUpdates(interval)
    } catch (error) {
      backgroundState.interval = undefined
      await removeItem(APPLIED_BACKGROUND_LOCATION_INTERVAL).catch(() => {})
      console.warn('[BackgroundGeofencing] failed to start background location updates', describeFailure(error))
      return
    }
    await setItem(APPLIED_BACKGROUND_LOCATION_INTERVAL, String(interval)).catch(() => {})
    const change =
      interval === 'none'
        ? 'stopped background location updates, relying on geofence events'
        : `started background location updates with distanceInterval: ${interval}`
    console.info(`${backgroundState.tag} : [BackgroundGeofencing] ${change}`)
  })

async function startUpdates(distance: number) {
  const options = distance < DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE ? LOCATION_OPTIONS_IN_VENUE : LOCATION_OPTIONS_OUT_VENUE
  // Android accepts the notification only from an app in the foreground. Without it, Android sends only a few positions per hour.
  const notice = appState() === 'active' ? options.notice : undefined
  const isStarted = await startLocationUpdates(BackgroundTaskNames.BackgroundLocationUpdate, { ...options, distance, notice })
  if (!isStarted) throw new Error('Background location updates are not available')
}

/** Adapts the interval to a new position, but only makes updates less frequent. Only a geofence event makes them more frequent. */
export async function maintainBackgroundLocationIntervalForLocation(position: Coordinates): Promise<void> {
  const applied = await getAppliedBackgroundLocationIntervalAsync()
  if (applied === undefined || applied === 'none') return
  const { geofenceData, geofenceMetadata } = await getPersistedAllVenueGeofencingDataAsync()
  const interval = getDistanceIntervalForInsideGeofences(refreshActiveGeofencesFromLocation(position, geofenceData), geofenceMetadata)
  if (interval === 'none' || interval > applied) await ensureBackgroundLocationUpdates(interval)
}
