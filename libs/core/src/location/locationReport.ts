import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { fetchLib } from '@core/state/session/gateway'
import { describeFailure } from '@core/state/store/describeFailure'
import type { GeofenceEvent } from './backgroundGeofencing'
import { buildRegionTrackerEvent, type ReportedLocation } from './regionTrackerEvent'
import { ZuApiLib } from './ZuApiLib'

export const generateRegionTrackerEvent = ({ app, auth, experience }: RootState, location: ReportedLocation, eventType?: string) => {
  const sender = {
    appId: app.appId,
    appUserId: app.appUserId ?? '',
    pushDeviceToken: experience.pushToken ?? '',
    userId: auth.userId ?? '',
  }
  return buildRegionTrackerEvent(sender, location, eventType)
}

/** Reports a position from the foreground. Never rejects: a later report replaces a failed one. */
export async function postLocationDataAsync(
  state: RootState,
  dispatch: AppDispatch,
  location: ReportedLocation,
  geofenceId?: string,
  geofenceEventType?: GeofenceEvent,
  eventType?: string,
): Promise<void> {
  const requestParameters = generateRegionTrackerEvent(state, location, eventType)
  const api = new ZuApiLib(state.app.baseUrl)
  try {
    await fetchLib(state, dispatch, api, api.postDeviceLocation, { requestParameters, geofenceId, geofenceEventType })
  } catch (error) {
    console.warn('failed to post location: ', describeFailure(error))
  }
}
