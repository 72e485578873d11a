import type { VenuePackage } from '../kit/venuePackage'
import { whimselVenue } from './venue'

export default { venue: whimselVenue } satisfies VenuePackage
