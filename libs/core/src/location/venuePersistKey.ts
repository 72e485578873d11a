/** Storage key of the venue slice. Background tasks read the entry without the store. */
export const VENUE_PERSIST_KEY = 'venue'
