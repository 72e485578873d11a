import type { VenuePackage } from '../kit/venuePackage'
import { ombreyBuildBrandObject } from './brand'
import { ombreyVenue } from './venue'

export default { venue: ombreyVenue, brand: () => ombreyBuildBrandObject } satisfies VenuePackage
