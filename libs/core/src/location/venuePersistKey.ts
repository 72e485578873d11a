/** The venue slice's entry in storage, which tasks without the store read by hand. */
export const VENUE_PERSIST_KEY = 'venue'
