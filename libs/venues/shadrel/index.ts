import type { VenuePackage } from '../kit/venuePackage'
import { shadrelVenue } from './venue'

export default { venue: shadrelVenue } satisfies VenuePackage
