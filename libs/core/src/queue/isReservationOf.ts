import type { TandriReservation } from './tandriResources'

/** Returns a check for regular reservations of this ride. Single rides that were bought do not match. */
export const isReservationOf =
  (attractionId: string) =>
  ({ data }: TandriReservation) =>
    data.attraction_id === attractionId && !data.item_type
