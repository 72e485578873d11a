/** Time between two position reports in the foreground. In the background, `locationOptions.ts` uses this number as seconds. */
export const MINIMUM_INTERVAL_IN_MINUTES = 15

// distance between two background positions
export const DISTANCE_INTERVAL_IN_METRES_INSIDE_VENUE = 3
export const DISTANCE_INTERVAL_IN_METRES_OUTSIDE_VENUE = 10_000
export const DISTANCE_INTERVAL_IN_METRES_TRAIL_TRACKING = 8
