/** Ends a subscription. Nothing arrives after that, and further calls do nothing. */
export type Unsubscribe = () => void
