import { fetchJsonWrapper } from '@core/state/session/fetchJson'
import type { GeofenceEvent } from './backgroundGeofencing'
import type { RegionTrackerEvent } from './regionTrackerEvent'

export type BeaconRecord = { outOfVenue?: boolean; [field: string]: unknown }

type BeaconDetection = { appId: string; appUserId: string; appVersion: string; timestamp: number; beacons: BeaconRecord[] }

type DeviceLocation = { requestParameters: RegionTrackerEvent; geofenceId?: string; geofenceEventType?: GeofenceEvent }

type Options = RequestInit | (() => Promise<RequestInit>)

/** Reports device positions and detected beacons to the platform. */
export class ZuApiLib {
  constructor(private readonly basePath: string) {}

  postDeviceLocation({ requestParameters, geofenceId, geofenceEventType }: DeviceLocation, options?: Options) {
    const query = geofenceId && geofenceEventType ? `?fenceId=${encodeURIComponent(geofenceId)}&event=${geofenceEventType}` : ''
    return this.post(`/rest/user/device${query}`, requestParameters, options)
  }

  postBeaconDetect({ requestParameters, event }: { requestParameters: BeaconDetection; event?: string }, options?: Options) {
    return this.post(`/rest/beacon/detect${event ? `?event=${encodeURIComponent(event)}` : ''}`, requestParameters, options)
  }

  private async post(path: string, body: object, options?: Options) {
    const settings = typeof options === 'function' ? await options() : options
    await fetchJsonWrapper(this.basePath + path, { ...settings, method: 'POST', body: JSON.stringify(body) })
    return { result: 'success' }
  }
}
