import type { VenueDescriptor } from '@core/index'
import { venueOnPlatform } from '../kit/venueOnPlatform'
import { marivelVenue } from '../marivel/venue'
import icon from './assets/venue_icon_wl.webp'

const { tipboard, mirvalo } = marivelVenue

export const whimselVenue: VenueDescriptor = {
  ...venueOnPlatform('ZANO_MV_WL'),
  brandId: 'whimsel',
  name: 'Whimsel',
  switcherTag: 'EVENT',
  isVirtual: true,
  parentVenueId: 'ZANO_MV',
  icon,
  switcherRowBackgroundColour: '#FF4D83',
  selectionCard: { backgroundColor: '#041944', logoContainerColour: '#041944' },
  tipboard,
  mirvalo,
}
