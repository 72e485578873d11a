import { useUserLocation } from '@core/location/useUserLocation'
import { useVenuePresence } from '@core/location/useVenuePresence'
import type { PoiVenueMode } from '@guide'
import { useState } from 'react'

/**
 * Whether the guest is in the venue. Elsewhere, the guide hides distances and, by default, wait times. The position is checked on each
 * return to the app. Until it is known, the last result stays.
 */
export function useVenueMode(): PoiVenueMode {
  const { status } = useVenuePresence()
  const { isChecking } = useUserLocation()
  const [wasInside, setWasInside] = useState(false)
  const isInside = status === 'inVenue' || (status === 'checking' && isChecking && wasInside)
  if (isInside !== wasInside) setWasInside(isInside)
  return isInside ? 'in-venue' : 'out-venue'
}
