import type { TipboardConfig, WaitTimeColorInterval } from '@guide'

/** For busy parks: only waits of more than 45 minutes are marked as long. */
export const longWaitColours: WaitTimeColorInterval[] = [
  { max: 45, color: '#E1F5EE', textColor: '#085041' },
  { color: '#FAEEDA', textColor: '#633806' },
]

export const parkGuide = (colorIntervals?: WaitTimeColorInterval[]): TipboardConfig => ({
  groupBy: 'displayCategories.label',
  headerTitle: 'Park Guide',
  features: { waitTimes: { visibility: 'in-venue', colorIntervals }, showVenueMap: true },
})
