import { appInfo } from '@device/appInfo'
import { uuid } from '@device/random'

/** Degrees and metres. */
export type ReportedLocation = { lat: number; lon: number; horizontalAccuracy: number }

type Sender = { appId: string; appUserId: string; pushDeviceToken: string; userId: string }

export const getAppVersion = () => appInfo().version ?? '1.0.0'

/** The position of a device, in the platform's format. Position reports have the event type "notificationState" too. */
export const buildRegionTrackerEvent = (sender: Sender, location: ReportedLocation, eventType = 'notificationState') => ({
  ...sender,
  version: getAppVersion(),
  location,
  id: uuid(),
  eventType,
  timestamp: Date.now(),
  // the same for all phones, including iPhones
  platform: 'ANDROID',
})

export type RegionTrackerEvent = ReturnType<typeof buildRegionTrackerEvent>
