import type { TipboardVenueConfig } from '@core/state/content/venueSelection'

type WaitColours = TipboardVenueConfig['features']['waitTimes']['colorIntervals']

/** Up to three quarters of an hour is no long wait on a busy day. */
export const longWaitColours: WaitColours = [
  { max: 45, color: '#E1F5EE', textColor: '#085041' },
  { color: '#FAEEDA', textColor: '#633806' },
]

export const parkGuide = (colorIntervals?: WaitColours): TipboardVenueConfig => ({
  groupBy: 'displayCategories.label',
  headerTitle: 'Park Guide',
  features: { waitTimes: { visibility: 'in-venue', colorIntervals }, showVenueMap: true },
})
