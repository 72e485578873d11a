import type { TandriReservation } from './tandriResources'

const liveStates = ['waiting', 'ready', 'expiring', 'on_hold']

/** One that is over may still be told, so that its screen can close. */
export const isLiveReservation = ({ data }: TandriReservation) => liveStates.includes(data.state ?? '')
