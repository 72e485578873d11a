import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { getVenueHeadlessConfig, getVenueTandriConfig, isVenueFastTrackEnabled } from './venueSettings'

const venue = (changes: Partial<VenueDescriptor>): VenueDescriptor => ({ venueId: 'event', brandId: 'park', name: 'Event', ...changes })

const parkQueue = { fastTrackEnabled: true, tandriStoreUrl: 'http://park' }
const parkShop = { enabled: true, merchantId: '7' }
const park = venue({ venueId: 'park', mirvalo: parkQueue, brevantHeadless: parkShop })
const own = { mirvalo: { tandriStoreUrl: 'http://event' }, brevantHeadless: { enabled: false } }

test.each([
  ['a park has its own settings', park, parkQueue, parkShop, true],
  ['an event inherits the settings of its park', venue({ isVirtual: true, parentVenueId: 'park' }), parkQueue, parkShop, true],
  ['an event keeps its own settings', venue({ isVirtual: true, parentVenueId: 'park', ...own }), own.mirvalo, own.brevantHeadless, false],
  ['a venue that is not an event inherits none', venue({ parentVenueId: 'park' }), undefined, undefined, false],
  ['an event of an unknown park has none', venue({ isVirtual: true, parentVenueId: 'gone' }), undefined, undefined, false],
  ['without a selected venue there are no settings', null, undefined, undefined, false],
])('%s', (_, chosen, queue, commerce, isOffered) => {
  expect(getVenueTandriConfig(chosen, [park])).toEqual(queue)
  expect(getVenueHeadlessConfig(chosen, [park])).toEqual(commerce)
  expect(isVenueFastTrackEnabled(chosen, [park])).toBe(isOffered)
})
