import { useUserLocation } from '@core/location/useUserLocation'
import { useVenuePresence } from '@core/location/useVenuePresence'
import type { PoiVenueMode } from '@guide'
import { useState } from 'react'

/** Whether the guide shows waits. Each return to the app looks anew for the guest: until he is found, he is where he was. */
export function useVenueMode(): PoiVenueMode {
  const { status } = useVenuePresence()
  const { isChecking } = useUserLocation()
  const [wasInside, setWasInside] = useState(false)
  const isInside = status === 'inVenue' || (status === 'checking' && isChecking && wasInside)
  if (isInside !== wasInside) setWasInside(isInside)
  return isInside ? 'in-venue' : 'out-venue'
}
