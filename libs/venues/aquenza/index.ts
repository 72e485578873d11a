import type { VenuePackage } from '../kit/venuePackage'
import { aquenzaBuildBrandObject } from './brand'
import { aquenzaVenue } from './venue'

export default { venue: aquenzaVenue, brand: () => aquenzaBuildBrandObject } satisfies VenuePackage
