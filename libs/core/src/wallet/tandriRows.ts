/** What a row of a one-shot reservation tells its card. */
export type TandriOneshotDetails = {
  reservationId?: string
  productName?: string
  attractionName?: string
  stateText?: string
  readyAt?: string
  guestCount?: number
}
