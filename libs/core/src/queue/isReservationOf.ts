import type { TandriReservation } from './tandriResources'

/** Matches regular reservations for a ride, not single rides that were bought. */
export const isReservationOf =
  (attractionId: string) =>
  ({ data }: TandriReservation) =>
    data.attraction_id === attractionId && !data.item_type
