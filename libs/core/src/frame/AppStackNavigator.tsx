import { lateComponent } from '@core/brand/lateComponent'
import { selectHasOnboarded, setHasOnboarded } from '@core/state/permissions'
import { useAppDispatcher, useAppSelector } from '@core/state/store'
import { useConnectivityDriver } from '@core/state/useConnectivityDriver'
import { clearSelectedVenue, selectSelectedVenue, setSelectedVenue, type VenueDescriptor } from '@core/state/venueSelection'
import { PlaceholderScreen } from '@core/ui/PlaceholderScreen'
import { useAppLifecycle } from './useAppLifecycle'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useAvailableVenuesBootstrap } from './useAvailableVenuesBootstrap'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'

const HomePreview = lateComponent(() => import('./HomePreview').then((module) => module.HomePreview))

/** The first screen follows from three facts, and changes with them. */
export function AppStackNavigator({ availableVenues }: { availableVenues: VenueDescriptor[] }) {
  useAppLifecycle()
  useConnectivityDriver()
  useAuthBootstrap()
  useAvailableVenuesBootstrap(availableVenues)
  useRefreshAuthOnAppState()
  const dispatch = useAppDispatcher()
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const selectedVenue = useAppSelector(selectSelectedVenue)

  if (!hasOnboarded) {
    const start = { label: 'Start', onPress: () => dispatch(setHasOnboarded(true)) }
    return <PlaceholderScreen title="Welcome" text="All your parks in one app." choices={[start]} />
  }
  if (availableVenues.length > 1 && !selectedVenue) {
    const choices = availableVenues.map((venue) => ({ label: venue.name, onPress: () => dispatch(setSelectedVenue(venue)) }))
    return <PlaceholderScreen title="Where to today?" choices={choices} />
  }
  const back = { label: 'All parks', onPress: () => dispatch(clearSelectedVenue()) }
  return (
    <PlaceholderScreen title={selectedVenue?.name ?? 'Home'} choices={availableVenues.length > 1 ? [back] : []}>
      <HomePreview />
    </PlaceholderScreen>
  )
}
