import type { VenueDescriptor } from '@core/index'
import { cindoraVenue } from '../cindora/venue'
import { commonVenueSettings } from '../kit/commonVenueSettings'
import icon from './assets/venue_icon_sd.webp'
import { palette } from './palette'

const { venueLocation, tipboard, mirvalo } = cindoraVenue

export const shadrelVenue: VenueDescriptor = {
  ...commonVenueSettings('ZANO_CR_SD'),
  brandId: 'shadrel',
  name: 'Shadrel',
  switcherTag: 'EVENT',
  isVirtual: true,
  parentVenueId: 'ZANO_CR',
  icon,
  selectionCard: { backgroundColor: palette.canvas, logoContainerColour: palette.canvas },
  venueLocation,
  tipboard,
  mirvalo,
}
