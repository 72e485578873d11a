import { selectAllEvents } from '@core/points/event'
import { navigateToEventDetail, navigateToPoiDetail } from '@core/points/navigation'
import { useTandriAction } from '@core/queue/useTandriAction'
import { useTandriAttraction } from '@core/queue/useTandriAttraction'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppStore } from '@core/state/store/store'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import type { PoiPopupProps, TipboardPoi } from '@guide'
import { useState } from 'react'
import { toTandriAction } from './toTandriAction'

type PopupHandlers = Pick<PoiPopupProps, 'onClose' | 'onOpenEvent' | 'onCtaPress' | 'onTandriCta' | 'onViewOnMap'>

/**
 * The point in the popup, with its actions in the virtual queue and handlers for its buttons. The popup closes when the guest leaves the
 * guide (`isAway`).
 */
export function usePoiPopup(pois: TipboardPoi[], isAway: boolean) {
  const { getState } = useAppStore()
  const handleDeepLink = useHandleDeepLink()
  const [opened, select] = useState<TipboardPoi>()
  if (isAway && opened) select(undefined)
  // use the latest data, because a link may open the popup before the wait times are loaded
  const selected = opened && (pois.find(({ id }) => id === opened.id) ?? opened)
  const attractionId = selected?.tandri?.attractionId
  // until the attraction of a newly selected point is loaded, this is still that of the previous point
  const attraction = useTandriAttraction(attractionId, undefined, true)
  const { executeTandriAction } = useTandriAction(attraction)

  const actions = attraction?.data.id === attractionId ? (attraction?.actions ?? []).map(toTandriAction) : undefined
  const { isConnected } = useInternetAvailability()
  const actionsLoading = !actions && isConnected !== false
  const poi = selected?.tandri ? { ...selected, tandri: { ...selected.tandri, actions, actionsLoading } } : selected

  const close = () => select(undefined)
  const handlers: PopupHandlers = {
    onClose: close,
    onOpenEvent(eventId) {
      const event = selectAllEvents(getState()).find(({ id }) => id === eventId)
      if (!event) return
      close()
      navigateToEventDetail(event, { returnTo: 'Tipboard' })
    },
    onCtaPress({ url }) {
      if (!url) return
      close()
      handleDeepLink(url)
    },
    onTandriCta({ key }) {
      if (!key || !attractionId) return
      executeTandriAction(key)
      close()
    },
    onViewOnMap() {
      close()
      if (poi) navigateToPoiDetail(poi.id)
    },
  }
  return { poi, select, handlers }
}
