import { getTranslation } from '@core/brand/defaultLocales'
import type { TandriAction } from '@core/queue/tandriResources'
import { isTandriUpgradeAction } from '@core/queue/useTandriAction'
import type { TipboardTandriAction } from '@guide'

/** A button of the virtual queue, as the guide wants it. One that sells an upgrade is named by the app, whatever the service calls it. */
export const toTandriAction = (action: TandriAction): TipboardTandriAction => ({
  title: action.title,
  text: isTandriUpgradeAction(action) ? getTranslation('FastTrackBuy') : action.text,
  type: action.type,
  key: action.key,
  disabled: action.disabled,
})
