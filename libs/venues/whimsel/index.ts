import type { VenuePackage } from '../kit/venuePackage'
import { whimselBuildBrandObject } from './brand'
import { whimselVenue } from './venue'

export default { venue: whimselVenue, brand: () => whimselBuildBrandObject } satisfies VenuePackage
