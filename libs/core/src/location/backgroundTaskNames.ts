/** Do not change these names: the phone stores registered tasks under them across app starts. */
export const BackgroundTaskNames = {
  BackgroundLocationUpdate: 'background-location-update',
  BackgroundTrailTrackingUpdate: 'background-trail-tracking',
  BackgroundGeofencing: 'background-geofencing',
  BackgroundBadgeUpdate: 'background-badge-update',
} as const
