import type { TipboardConfig, WaitTimeColorInterval } from '@guide'

/** Up to three quarters of an hour is no long wait on a busy day. */
export const longWaitColours: WaitTimeColorInterval[] = [
  { max: 45, color: '#E1F5EE', textColor: '#085041' },
  { color: '#FAEEDA', textColor: '#633806' },
]

export const parkGuide = (colorIntervals?: WaitTimeColorInterval[]): TipboardConfig => ({
  groupBy: 'displayCategories.label',
  headerTitle: 'Park Guide',
  features: { waitTimes: { visibility: 'in-venue', colorIntervals }, showVenueMap: true },
})
