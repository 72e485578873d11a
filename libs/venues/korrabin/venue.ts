import type { VenueDescriptor } from '@core/index'
import { venueOnPlatform } from '../kit/venueOnPlatform'
import icon from './assets/venue_icon_krb.webp'
import { palette } from './palette'

export const korrabinVenue: VenueDescriptor = {
  ...venueOnPlatform('ZANO_KRB'),
  brandId: 'korrabin',
  name: 'Korrabin',
  icon,
  selectionCard: { backgroundColor: palette.primary },
}
