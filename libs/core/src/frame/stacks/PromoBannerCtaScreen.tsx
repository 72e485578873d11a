import type { WebPageParams } from '@core/ui/navigation/routes'
import { WebPage } from './WebPage'

/** A page over whatever is on screen: where a banner leads, or a shop. */
export function PromoBannerCtaScreen({ route }: { route: { params: WebPageParams } }) {
  const { headerMode = 'none', presentationMode = 'sheetUp90', ...page } = route.params
  return <WebPage {...page} headerMode={headerMode} presentationMode={presentationMode} />
}
