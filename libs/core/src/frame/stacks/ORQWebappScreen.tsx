import type { ORQWebappScreenParams } from '@core/ui/navigation/routes'
import { WebPage } from './WebPage'

type ScreenProps = { route: { params?: ORQWebappScreenParams } }

/** Creates the screen of a route that shows one of the platform's web apps. */
export const createORQWebappScreen =
  () =>
  ({ route }: ScreenProps) => <WebPage {...route.params} closesItself />
