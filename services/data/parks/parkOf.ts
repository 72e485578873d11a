import { aquenza } from './aquenza'
import { cindora } from './cindora'
import { korrabin } from './korrabin'
import { marivel } from './marivel'
import { ombrey } from './ombrey'
import type { Park } from './park'

export const parks: Park[] = [cindora, marivel, aquenza, ombrey, korrabin]

/** Returns the park of a venue. An event venue shares the places of the park that it is in. */
export const parkOf = (venueId: string) => parks.find(({ events }) => events[venueId])
