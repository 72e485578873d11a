import { type BackgroundAuthStorage, bgasLoadAndRefresh } from '@core/state/session/backgroundAuth'
import { orqApiHeaders } from '@core/state/session/gateway'
import type { GeofenceEvent } from './backgroundGeofencing'
import { buildRegionTrackerEvent, getAppVersion, type ReportedLocation } from './regionTrackerEvent'
import { type BeaconRecord, ZuApiLib } from './ZuApiLib'

/** Request headers for background tasks, which run without the store. */
export const bgOrqApiHeaders = (bundle: BackgroundAuthStorage) => orqApiHeaders({ auth: { token: bundle }, app: bundle })

/**
 * Reports a position from a background task. Rejects if the request fails or no session is stored yet. `locationReport.ts` has the function
 * for the foreground.
 */
export async function postLocationDataAsync(
  location: ReportedLocation,
  geofenceId?: string,
  geofenceEventType?: GeofenceEvent,
): Promise<void> {
  const bundle = await bgasLoadAndRefresh()
  const { appId, appUserId, pushToken, userId, baseUrl } = bundle
  const requestParameters = buildRegionTrackerEvent({ appId, appUserId, pushDeviceToken: pushToken, userId }, location)
  await new ZuApiLib(baseUrl).postDeviceLocation({ requestParameters, geofenceId, geofenceEventType }, { headers: bgOrqApiHeaders(bundle) })
}

export async function postBeaconDetectAsync(beacons: BeaconRecord[], event?: string): Promise<void> {
  if (beacons.length === 0) return
  const bundle = await bgasLoadAndRefresh()
  const requestParameters = {
    appId: bundle.appId,
    appUserId: bundle.appUserId,
    appVersion: getAppVersion(),
    timestamp: Date.now(),
    beacons: beacons.map((beacon) => ({ ...beacon, outOfVenue: beacon.outOfVenue ?? false })),
  }
  await new ZuApiLib(bundle.baseUrl).postBeaconDetect({ requestParameters, event }, { headers: bgOrqApiHeaders(bundle) })
}
