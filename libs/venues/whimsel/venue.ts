import type { VenueDescriptor } from '@core/index'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import { marivelVenue } from '../marivel/venue'
import icon from './assets/venue_icon_wl.webp'
import { palette } from './palette'

const { tipboard, mirvalo } = marivelVenue

export const whimselVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_MV_WL'),
  brandId: 'whimsel',
  name: 'Whimsel',
  switcherTag: 'EVENT',
  isVirtual: true,
  parentVenueId: 'ZANO_MV',
  icon,
  switcherRowBackgroundColour: palette.link,
  selectionCard: { backgroundColor: palette.canvas, logoContainerColour: palette.canvas },
  tipboard,
  mirvalo,
}
