import { aquenza } from './aquenza'
import { cindora } from './cindora'
import { korrabin } from './korrabin'
import { marivel } from './marivel'
import { ombrey } from './ombrey'
import type { Park } from './park'

export const parks: Park[] = [cindora, marivel, aquenza, ombrey, korrabin]

/** An event with a venue of its own is held in its park, among the same places. */
export const parkOf = (venueId: string) => parks.find(({ events }) => events[venueId])
