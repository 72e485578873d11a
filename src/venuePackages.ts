import aquenza from '../libs/venues/aquenza'
import cindora from '../libs/venues/cindora'
import type { VenuePackage } from '../libs/venues/kit/venuePackage'
import korrabin from '../libs/venues/korrabin'
import marivel from '../libs/venues/marivel'
import ombrey from '../libs/venues/ombrey'
import shadrel from '../libs/venues/shadrel'
import whimsel from '../libs/venues/whimsel'

/** In the order in which the app lists them: each park, followed by its event. */
export const venuePackages: VenuePackage[] = [cindora, shadrel, marivel, whimsel, aquenza, ombrey, korrabin]
