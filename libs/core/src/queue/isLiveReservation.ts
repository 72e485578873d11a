import type { TandriReservation } from './tandriResources'

/** Includes "on_hold": the ride has stopped, and the guest keeps their reservation. The wallet omits these, see `tandriRows.ts`. */
const liveStates = ['waiting', 'ready', 'expiring', 'on_hold']

/** Whether a reservation is not over. The service still returns those that are over, so that their screens can close. */
export const isLiveReservation = ({ data }: TandriReservation) => liveStates.includes(data.state ?? '')
