/** The phone remembers registered tasks by these names from one start to the next. */
export const BackgroundTaskNames = {
  BackgroundLocationUpdate: 'background-location-update',
  BackgroundTrailTrackingUpdate: 'background-trail-tracking',
  BackgroundGeofencing: 'background-geofencing',
  BackgroundBadgeUpdate: 'background-badge-update',
} as const
