import type { WebPageParams } from '@core/ui/navigation/routes'
import { WebPage } from './WebPage'

/** Shows any web page, with a title. */
export const ExternalWebviewScreen = ({ route }: { route: { params: WebPageParams } }) => <WebPage {...route.params} />
