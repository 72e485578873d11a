import type { TandriReservation } from './tandriResources'

/** Also "on_hold": the ride stands still, and the guest keeps his place. The wallet's list, in `tandriRows.ts`, is without it. */
const liveStates = ['waiting', 'ready', 'expiring', 'on_hold']

/** The service still names one that is over, so that its screen can close. */
export const isLiveReservation = ({ data }: TandriReservation) => liveStates.includes(data.state ?? '')
