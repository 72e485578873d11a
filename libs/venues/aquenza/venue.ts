import type { VenueDescriptor } from '@core/index'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import { longWaitColours, parkGuide } from '../kit/parkGuide'
import icon from './assets/venue_icon_aqz.webp'
import { palette } from './palette'

export const aquenzaVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_AQ'),
  brandId: 'aquenza',
  name: 'Aquenza',
  icon,
  tipboard: parkGuide(longWaitColours),
  selectionCard: {
    backgroundColor: palette.primary,
    description: 'Ribbons of slides, a lazy river, and a towel that never quite dries.',
  },
  // without `fastTrackEnabled`: the wallet does not show the passes of this park's virtual queue
  mirvalo: {
    orqAttractionsCategory: 'RIDESZANO_AQ',
    tandriV2ApiUrl: process.env.EXPO_PUBLIC_AQUENZA_QUEUE_URL,
    tandriV2ClientId: process.env.EXPO_PUBLIC_QUEUE_CLIENT_ID,
    tandriStoreUrl: process.env.EXPO_PUBLIC_AQUENZA_QUEUE_SHOP_URL,
  },
}
