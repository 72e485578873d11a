import { openInTabs } from '@core/ui/navigation/openInTabs'
import { afterModalsClosed } from '@device/modalQueue'
import { queueShopPage } from './queueShopPage'
import type { TandriAction, TandriAttraction } from './tandriResources'
import { useTandriStore } from './useTandriStore'

/** Marks an action that leads to the shop, for example to buy a single ride. */
export const TANDRI_UPGRADE_TAG = 'attraction_upgrade'

export const isTandriUpgradeAction = ({ tags }: TandriAction) => Boolean(tags?.some(({ name }) => name === TANDRI_UPGRADE_TAG))

/** Opens the screen or shop page for an action of a ride. Does not send the action. */
export function useTandriAction(attraction?: TandriAttraction) {
  const shop = useTandriStore()
  const attractionId = attraction?.data.id ?? ''
  const openShop = (url: string) =>
    void afterModalsClosed(async () => openInTabs('Tipboard', { screen: 'FastTrackStoreScreen', params: queueShopPage(url) }))

  return {
    executeTandriAction(key: string) {
      const action = attraction?.actions?.find((offered) => offered.key === key)
      if (!action) return console.info('no such action:', key)

      const ridePage = shop?.rideUrl?.(attractionId)
      const page = ridePage ?? shop?.storeUrl
      if (attractionId && isTandriUpgradeAction(action)) return page && openShop(page)
      if (attractionId && action.stage === 'attraction_reserve_main' && action.type === 'marketing') {
        if (ridePage) return openShop(ridePage)
        return openInTabs('Tipboard', { screen: 'FastTrackBuyAddOnScreen', params: { attractionId, action } })
      }
      if (action.type === 'attraction_reserve_main')
        return openInTabs('Tipboard', { screen: 'FastTrackMakeReservationScreen', params: { attractionId, action } })
      console.info('[useTandriAction] didnt handle: ', action)
    },
  }
}
