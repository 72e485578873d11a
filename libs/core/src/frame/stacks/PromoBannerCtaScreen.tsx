import type { WebPageParams } from '@core/ui/navigation/routes'
import { WebPage } from './WebPage'

/** Shows a web page, such as a banner's target or a shop, in a sheet over the current screen. */
export function PromoBannerCtaScreen({ route }: { route: { params: WebPageParams } }) {
  const { headerMode = 'none', presentationMode = 'sheetUp90', ...page } = route.params
  return <WebPage {...page} headerMode={headerMode} presentationMode={presentationMode} />
}
