const ignore = (_address: string) => {}

/**
 * Will tell by the address of a shop's page that the guest has bought something, and offer to keep the tickets.
 * It stands in until there is a cart: no address means a purchase yet.
 */
export const useStoreCartPurchaseDetection = (): ((address: string) => void) => ignore
