import { getTranslation, type TextId } from '@core/brand/defaultLocales'
import { alert } from '@device/alert'

const textOf = (textId = '') => getTranslation(textId) ?? ''

/** System alert with one button that closes it. Like `getTranslation`, it uses the default texts, not the brand's. */
export function zuAlert(titleId?: TextId, messageId?: TextId): void {
  alert(textOf(titleId), textOf(messageId))
}
