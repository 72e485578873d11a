import type { VenueDescriptor } from '@core/index'

/** In the order in which the app offers them: each park, then the event inside it. */
export const venues: VenueDescriptor[] = [
  { venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora' },
  { venueId: 'ZANO_CR_SD', brandId: 'shadrel', name: 'Shadrel', isVirtual: true, parentVenueId: 'ZANO_CR' },
  { venueId: 'ZANO_MV', brandId: 'marivel', name: 'Marivel' },
  { venueId: 'ZANO_MV_WL', brandId: 'whimsel', name: 'Whimsel', isVirtual: true, parentVenueId: 'ZANO_MV' },
  { venueId: 'ZANO_AQ', brandId: 'aquenza', name: 'Aquenza' },
  { venueId: 'ZANO_OB', brandId: 'ombrey', name: 'Ombrey' },
  { venueId: 'ZANO_KRB', brandId: 'korrabin', name: 'Korrabin' },
]
