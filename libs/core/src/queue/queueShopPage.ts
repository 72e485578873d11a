import type { WebPageParams } from '@core/ui/navigation/routes'

/** A page of the queue's shop, as the screens for pages are given it. */
export const queueShopPage = (url: string): WebPageParams => ({
  url,
  title: 'Rize Zurir Store',
  headerMode: 'title',
  presentationMode: 'slideOverRightToLeftFull',
})
