/** Ends a subscription: nothing arrives after it, and ending twice is harmless. */
export type Unsubscribe = () => void
