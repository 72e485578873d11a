import type { VenuePackage } from '../kit/venuePackage'
import { korrabinBuildBrandObject } from './brand'
import { korrabinVenue } from './venue'

export default { venue: korrabinVenue, brand: () => korrabinBuildBrandObject } satisfies VenuePackage
