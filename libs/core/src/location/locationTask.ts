import { describeFailure } from '@core/state/store/describeFailure'
import { defineFixTask } from '@device/background'
import { maintainBackgroundLocationIntervalForLocation } from './backgroundInterval'
import { postLocationDataAsync } from './backgroundReports'
import { BackgroundTaskNames } from './backgroundTaskNames'

const log = (what: string) => (error: unknown) => console.warn(what, describeFailure(error))

/** Passes on where the guest is. */
export const defineBackgroundLocationUpdateTask = () =>
  defineFixTask(BackgroundTaskNames.BackgroundLocationUpdate, async ({ data, error }) => {
    if (error) return log(BackgroundTaskNames.BackgroundLocationUpdate)(error)
    const [fix] = data
    if (!fix) return
    const { latitude, longitude, accuracy } = fix
    const location = { lat: latitude, lon: longitude, horizontalAccuracy: Number((accuracy ?? 0).toFixed(3)) }
    // the phone freezes the app when this returns
    await Promise.all([
      postLocationDataAsync(location).catch(log('failed to push location update')),
      maintainBackgroundLocationIntervalForLocation(fix).catch(log('failed to maintain background location interval')),
    ])
  })
