import type { VenuePackage } from '../kit/venuePackage'
import { cindoraBuildBrandObject } from './brand'
import { cindoraVenue } from './venue'

export default { venue: cindoraVenue, brand: () => cindoraBuildBrandObject } satisfies VenuePackage
