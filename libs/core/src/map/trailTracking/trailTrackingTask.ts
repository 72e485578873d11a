import { BackgroundTaskNames } from '@core/location/backgroundTaskNames'
import { describeFailure } from '@core/state/store/describeFailure'
import { type Delivery, defineLocationTask } from '@device/background'
import type { Position } from '@device/location'
import { saveAndUploadLocations, type TrailTrackingPoint } from './vevEdeduSdkGuard'

/** Global, so that the id survives when Fast Refresh runs this module again during development. */
const globals = globalThis as { __VEVEDEDU_STATE__?: { userGUID: string | null } }

export function setVevEdeduBackgroundUserGUID(userGUID: string) {
  globals.__VEVEDEDU_STATE__ = { userGUID }
}

const isSameLatLon = (one?: Position, other?: Position) =>
  one !== undefined && other !== undefined && one.latitude === other.latitude && one.longitude === other.longitude

const asPoint = ({ latitude, longitude, altitude, accuracy, heading, speed, time }: Position): TrailTrackingPoint => ({
  latitude,
  longitude,
  altitude,
  accuracy,
  bearing: heading,
  speed,
  timestamp: time,
})

let lastBatchStart: Position | undefined

/** Passes the guest's positions to the tracking SDK. Runs without the store, so the user id comes from `globals`. */
async function upload({ data, error }: Delivery<Position[]>) {
  if (error) return console.warn(BackgroundTaskNames.BackgroundTrailTrackingUpdate, describeFailure(error))
  const [first] = data
  if (!first) return
  if (isSameLatLon(first, lastBatchStart)) return console.log('[Trail Tracking BG Task] - Skipping identical location')
  lastBatchStart = first

  const userGUID = globals.__VEVEDEDU_STATE__?.userGUID
  if (!userGUID) return console.warn('[Trail Tracking BG Task] - missing userGUID, skipping upload')
  try {
    const { count, uploaded = 0, error, reason } = await saveAndUploadLocations(userGUID, data.map(asPoint))
    if (count > 0) console.log(`[BG-Task] Saved ${count}, uploaded: ${uploaded}`)
    if (error) console.warn(`[BG-Task] ${error}: ${reason}`)
  } catch (error) {
    console.warn('[Trail Tracking BG Task] save/upload failed', describeFailure(error))
  }
}

export const initialiseBackgroundTrailTrackingUpdateTask = () =>
  defineLocationTask(BackgroundTaskNames.BackgroundTrailTrackingUpdate, upload)
