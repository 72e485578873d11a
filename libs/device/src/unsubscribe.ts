/** Ends a subscription: its listener is never called again. Further calls do nothing. */
export type Unsubscribe = () => void
