import type { VenueDescriptor } from '@core/index'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import { longWaitColours, parkGuide } from '../kit/parkGuide'
import icon from './assets/venue_icon_cr.webp'
import { palette } from './palette'

const queueShop = process.env.EXPO_PUBLIC_CINDORA_QUEUE_SHOP_URL

export const cindoraVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_CR'),
  brandId: 'cindora',
  name: 'Cindora',
  contentVersion: 'ZANO_CR_1',
  icon,
  venueLocation: [-103.9, 39.2],
  tipboard: parkGuide(longWaitColours),
  selectionCard: {
    backgroundColor: palette.primary,
    description: 'The big wheel turns over the park until the last lamp is out.',
  },
  mirvalo: {
    fastTrackEnabled: true,
    orqAttractionsCategory: 'RIDESZANO_CR',
    tandriApiUrl: queueShop && `${queueShop}/api`,
    tandriV2ApiUrl: process.env.EXPO_PUBLIC_CINDORA_QUEUE_URL,
    tandriV2ClientId: process.env.EXPO_PUBLIC_QUEUE_CLIENT_ID,
    tandriStoreUrl: queueShop,
  },
}
