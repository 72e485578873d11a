import { describeFailure } from '@core/state/store/describeFailure'
import { type Delivery, defineLocationTask } from '@device/background'
import type { Position } from '@device/location'
import { maintainBackgroundLocationIntervalForLocation } from './backgroundInterval'
import { postLocationDataAsync } from './backgroundReports'
import { BackgroundTaskNames } from './backgroundTaskNames'
import { LOCATION_OPTIONS_IN_VENUE } from './locationOptions'

const logFailure = (message: string) => (error: unknown) => console.warn(message, describeFailure(error))

async function reportPosition({ data, error }: Delivery<Position[]>) {
  if (error) return logFailure(BackgroundTaskNames.BackgroundLocationUpdate)(error)
  const [fix] = data
  if (!fix) return
  const { latitude, longitude, accuracy } = fix
  const location = { lat: latitude, lon: longitude, horizontalAccuracy: Number((accuracy ?? 0).toFixed(3)) }
  // wait for both: the phone may suspend the app as soon as this function has finished
  await Promise.all([
    postLocationDataAsync(location).catch(logFailure('failed to push location update')),
    maintainBackgroundLocationIntervalForLocation(fix).catch(logFailure('failed to maintain background location interval')),
  ])
}

/** Reports background positions to the platform, only the first of each delivery. */
export const defineBackgroundLocationUpdateTask = () =>
  defineLocationTask(BackgroundTaskNames.BackgroundLocationUpdate, reportPosition, LOCATION_OPTIONS_IN_VENUE.interval)
