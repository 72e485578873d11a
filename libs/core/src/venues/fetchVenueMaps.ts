import { callPlatform } from '@core/state/session/callPlatform'
import type { StoreApi } from '@core/state/store/store'

/** What maps the venue has, and all of the one that a guest sees first, if there is any. */
export async function fetchVenueMaps(venueId: string, api: StoreApi) {
  const maps = await callPlatform(api, 'content', 'PublicGraphicalMapApi', 'getVenueMapsUsingGET', { venueId })
  const { mapId } = maps.find(({ _default }) => _default) ?? maps[0] ?? {}
  const defaultMap = mapId
    ? await callPlatform(api, 'content', 'PublicGraphicalMapApi', 'getVenueMapUsingGET', { venueId, mapId })
    : undefined
  return { maps, defaultMap }
}
