import { getTranslation } from '@core/brand/defaultLocales'
import type { TandriAction } from '@core/queue/tandriResources'
import { isTandriUpgradeAction } from '@core/queue/useTandriAction'
import type { TipboardTandriAction } from '@guide'

/** Converts an action of the virtual queue for the guide. Buttons for upgrades get the app's own text, not that of the service. */
export const toTandriAction = (action: TandriAction): TipboardTandriAction => ({
  title: action.title,
  text: isTandriUpgradeAction(action) ? getTranslation('FastTrackBuy') : action.text,
  type: action.type,
  key: action.key,
  disabled: action.disabled,
})
