import { useVenuePresence } from '@core/location/useVenuePresence'
import { isInactivePass, TANDRI_GROUP_INACTIVE } from '@core/queue/isInactivePass'
import { selectTandriActivation, selectTandriEntitlements } from '@core/queue/tandri'
import { useTandriRoot } from '@core/queue/useTandriResource'
import { selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectIsSignedIn } from '@core/state/session/auth'
import { selectMirVEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { isTandriEntitlementInPlay } from '../tandriRows'

/**
 * Whether the guest can activate passes and reserve rides in the virtual queue of the selected venue. Both are possible only for signed-in
 * guests inside the venue.
 */
export function useTandriEntitlementActivation() {
  const isSignedIn = useAppSelector(selectIsSignedIn)
  const isQueueFeatureEnabled = useAppSelector(selectMirVEnabled)
  const passes = useAppSelector(selectTandriEntitlements)?.items ?? []
  const activateAction = useAppSelector(selectTandriActivation)
  // not from `getVenueTandriConfig`: an event without a category of its own has no button for rides, even if its park has a category
  const attractionsCategoryId = useAppSelector(selectSelectedVenue)?.mirvalo?.orqAttractionsCategory
  const isInVenue = useVenuePresence().status === 'inVenue'
  const root = useTandriRoot()?.data

  const isEligible = isQueueFeatureEnabled && isSignedIn && isInVenue && root?.available === true
  const inactiveCount = passes.filter(isInactivePass).length
  const hasPassesToActivate = !activateAction?.disabled && Boolean(activateAction?.options?.properties?.entitlements?.item?.enum?.length)
  return {
    canActivate: isEligible && inactiveCount > 0 && hasPassesToActivate,
    inactiveCount,
    canReserve: isEligible && root?.active === true && Boolean(attractionsCategoryId),
    attractionsCategoryId,
    activateAction,
  }
}

/** The virtual-queue pass behind a row of the app's wallet, and its state. There is none while the guest is outside the venue. */
export function useTandriEntitlementForWalletRow(rowId?: string) {
  const isInVenue = useVenuePresence().status === 'inVenue'
  const passes = useAppSelector(selectTandriEntitlements)?.items
  const tandriEntitlement = isInVenue && rowId ? passes?.find(({ data }) => data.id === rowId)?.data : undefined
  const group = tandriEntitlement?.display_state?.group
  return { tandriEntitlement, needsActivation: group === TANDRI_GROUP_INACTIVE, isInPlay: isTandriEntitlementInPlay(group) }
}
