import type { VenuePackage } from '../kit/venuePackage'
import { shadrelBuildBrandObject } from './brand'
import { shadrelVenue } from './venue'

export default { venue: shadrelVenue, brand: () => shadrelBuildBrandObject } satisfies VenuePackage
