import type { ORQWebappScreenParams } from '@core/ui/navigation/routes'
import { WebPage } from './WebPage'

type Given = { route: { params?: ORQWebappScreenParams } }

/** A page of the platform's own web apps. Each route has a component of its own. */
export const createORQWebappScreen =
  () =>
  ({ route }: Given) => <WebPage {...route.params} closesItself />
