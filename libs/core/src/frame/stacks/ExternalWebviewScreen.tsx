import type { WebPageParams } from '@core/ui/navigation/routes'
import { WebPage } from './WebPage'

/** Any page, under its title. */
export const ExternalWebviewScreen = ({ route }: { route: { params: WebPageParams } }) => <WebPage {...route.params} />
