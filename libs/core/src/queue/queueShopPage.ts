import type { WebPageParams } from '@core/ui/navigation/routes'

/** Route params for a page of the virtual queue's shop. */
export const queueShopPage = (url: string): WebPageParams => ({
  url,
  title: 'Rize Zurir Store',
  headerMode: 'title',
  presentationMode: 'slideOverRightToLeftFull',
})
