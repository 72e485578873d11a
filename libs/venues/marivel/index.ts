import type { VenuePackage } from '../kit/venuePackage'
import { marivelBuildBrandObject } from './brand'
import { marivelVenue } from './venue'

export default { venue: marivelVenue, brand: () => marivelBuildBrandObject } satisfies VenuePackage
