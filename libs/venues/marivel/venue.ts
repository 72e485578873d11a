import type { VenueDescriptor } from '@core/index'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import { longWaitColours, parkGuide } from '../kit/parkGuide'
import icon from './assets/venue_icon_mv.webp'
import { palette } from './palette'

export const marivelVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_MV'),
  brandId: 'marivel',
  name: 'Marivel',
  icon,
  tipboard: parkGuide(longWaitColours),
  selectionCard: {
    backgroundColor: palette.primary,
    description: 'Drift over the bay in the morning, and race the boats home in the afternoon.',
  },
  mirvalo: {
    fastTrackEnabled: true,
    orqAttractionsCategory: 'RIDESZANO_MV',
    tandriV2ApiUrl: process.env.EXPO_PUBLIC_MARIVEL_QUEUE_URL,
    tandriV2ClientId: process.env.EXPO_PUBLIC_QUEUE_CLIENT_ID,
    tandriStoreUrl: process.env.EXPO_PUBLIC_MARIVEL_QUEUE_SHOP_URL,
  },
}
