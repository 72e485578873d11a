import { readPersistedField } from '@core/state/store/persistedField'
import { registerNearestGeofencesAsync } from './geofenceRegistration'
import { buildAllVenueGeofencingData, type GeofenceRegion, type VenueCircles, type VenueGeofencingData } from './geofencing'
import { VENUE_PERSIST_KEY } from './venuePersistKey'

/** The geofences of all venues, for background tasks, which run without the store. */
export async function getPersistedAllVenueGeofencingDataAsync(): Promise<VenueGeofencingData> {
  const venues = await readPersistedField<Record<string, { venueResponse?: VenueCircles }>>(VENUE_PERSIST_KEY, 'venueDataMap')
  return buildAllVenueGeofencingData(venues ?? {})
}

/** Calls `registerNearestGeofencesAsync` with the stored geofences of all venues. Does nothing if there are none. */
export async function recalculateRegisteredGeofencesAsync(): Promise<GeofenceRegion[]> {
  const { geofenceData, geofenceMetadata } = await getPersistedAllVenueGeofencingDataAsync()
  return geofenceData.length > 0 ? registerNearestGeofencesAsync(geofenceData, geofenceMetadata) : []
}
