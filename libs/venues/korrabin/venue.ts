import type { VenueDescriptor } from '@core/index'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import icon from './assets/venue_icon_krb.webp'
import { palette } from './palette'

export const korrabinVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_KRB'),
  brandId: 'korrabin',
  name: 'Korrabin',
  icon,
  selectionCard: { backgroundColor: palette.primary },
}
