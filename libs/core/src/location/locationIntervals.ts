/** Between two reports of the position while the app is in front. */
export const MINIMUM_INTERVAL_IN_MINUTES = 15

// how far the guest moves between two positions in the background
export const DISTANCE_INTERVAL_IN_METRES_INSIDE_VENUE = 3
export const DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE = 10_000
export const DISTANCE_INTERVAL_IN_METRES_TRAIL_TRACKING = 8
