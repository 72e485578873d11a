import type { TandriReservation } from './tandriResources'

/** A ride's own reservation, not a single ride that was bought. */
export const isReservationOf =
  (attractionId: string) =>
  ({ data }: TandriReservation) =>
    data.attraction_id === attractionId && !data.item_type
