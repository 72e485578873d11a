import { callPlatform } from '@core/state/session/callPlatform'
import { listOf, recordOf } from '@core/state/store/decoders'
import { dedupe } from '@core/state/store/dedupe'
import type { StoreApi } from '@core/state/store/store'
import type { VenueResponse } from './venue'

const concurrency = 3

/** Validates the members that the app shows. Geofencing and the web map validate the others themselves. */
export const readVenueRecord = recordOf<VenueResponse>(
  { location: recordOf({}), geofences: listOf(recordOf({})), details: listOf(recordOf({}, 'id', 'description')) },
  'name',
  'timeZone',
)

/** Loads the records of these venues, by venue id. Venues whose request fails are left out. */
export async function fetchVenueRecords(api: StoreApi, venueIds: string[]): Promise<Record<string, VenueResponse>> {
  const startedAt = Date.now()
  console.info('[venue-bootstrap] metadata started', { venues: venueIds.length, concurrency })

  const records: Record<string, VenueResponse> = {}
  const queue = venueIds.values()
  const fetchNext = async () => {
    for (const venueId of queue) {
      const record = readVenueRecord(await fetchVenueRecord(api, venueId).catch(() => ({}))) ?? {}
      // the typed client turns an invalid reply into an empty record
      if (Object.keys(record).length > 0) records[venueId] = record
    }
  }
  await Promise.all(Array.from({ length: concurrency }, fetchNext))

  const succeeded = Object.keys(records).length
  console.info('[venue-bootstrap] metadata completed', {
    durationMs: Date.now() - startedAt,
    succeeded,
    failed: venueIds.length - succeeded,
  })
  return records
}

const fetchVenueRecord = (api: StoreApi, venueId: string) =>
  dedupe(`record of ${venueId}`, () =>
    callPlatform(api, 'content', 'PublicVenueApi', 'getVenueUsingGET', { venueId }),
  ) as Promise<VenueResponse>
