import type { WebPageParams } from '@core/ui/ways/routes'
import { WebPage } from './WebPage'

/** Any page, under its title. */
export const ExternalWebviewScreen = ({ route }: { route: { params: WebPageParams } }) => <WebPage {...route.params} />
