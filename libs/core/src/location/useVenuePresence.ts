import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppSelector } from '@core/state/store/store'
import { isLocationInsideGeofence } from './geofenceDistance'
import { findVenueGeofence } from './geofencing'
import { useUserLocation } from './useUserLocation'

export type VenuePresenceStatus = 'unknown' | 'locationDisabled' | 'checking' | 'inVenue' | 'outOfVenue'

/**
 * Whether the guest is inside the selected venue; "unknown" at the brand level. "locationDisabled" means that the phone's location services
 * are off. If only the permission is missing, the status remains "checking". `venueId` is the selected venue, not the one around the guest.
 */
export function useVenuePresence(): { status: VenuePresenceStatus; venueId?: string } {
  const { hasLocationServicesEnabled, isChecking, coords } = useUserLocation()
  const venueId = useAppSelector(selectVenueId)
  const fences = useAppSelector((state) => (venueId ? state.venue.venueDataMap[venueId]?.geofencingData : undefined))

  if (hasLocationServicesEnabled === false) return { status: 'locationDisabled', venueId }
  if (!venueId) return { status: 'unknown' }
  if (isChecking || !coords) return { status: 'checking', venueId }
  const circle = findVenueGeofence(fences, venueId)
  return { status: circle && isLocationInsideGeofence(coords, circle) ? 'inVenue' : 'outOfVenue', venueId }
}
