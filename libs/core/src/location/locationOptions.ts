import type { LocationUpdateOptions } from '@device/background'
import {
  DISTANCE_INTERVAL_IN_METRES_INSIDE_VENUE,
  DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE,
  DISTANCE_INTERVAL_IN_METRES_TRAIL_TRACKING,
  MINIMUM_INTERVAL_IN_MINUTES,
} from './locationIntervals'

// 15 seconds: here the constant is used as seconds, despite its name
const options = { accuracy: 'highest', interval: MINIMUM_INTERVAL_IN_MINUTES * 1000 } as const

export const LOCATION_OPTIONS_IN_VENUE: LocationUpdateOptions = {
  ...options,
  distance: DISTANCE_INTERVAL_IN_METRES_INSIDE_VENUE,
  notice: { title: 'Location Tracking', text: 'This App is tracking your location for Stats collection and Messaging' },
}

export const LOCATION_OPTIONS_OUT_VENUE: LocationUpdateOptions = {
  ...options,
  distance: DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE,
  notice: { title: 'Location Tracking', text: 'This App is tracking your location for Stats Collection and Messaging' },
}

export const LOCATION_OPTIONS_TRAIL_TRACKING: LocationUpdateOptions = {
  ...options,
  distance: DISTANCE_INTERVAL_IN_METRES_TRAIL_TRACKING,
  notice: { title: 'Trail Tracking', text: 'This App is tracking your location for trail tracking' },
}
