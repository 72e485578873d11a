import type { VenueDescriptor } from '@core/index'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import { parkGuide } from '../kit/parkGuide'
import icon from './assets/venue_icon_ob.webp'
import { palette } from './palette'

export const ombreyVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_OB'),
  brandId: 'ombrey',
  name: 'Ombrey',
  icon,
  tipboard: parkGuide(),
  selectionCard: {
    backgroundColor: palette.primary,
    description: 'Walk from treehouse to treehouse, with the forest floor far below.',
  },
}
