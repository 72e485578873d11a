import { getTranslation, type TextId } from '@core/brand/defaultLocales'
import { alert } from '@device/alert'

const textOf = (textId = '') => getTranslation(textId) ?? ''

/** A message of the system's own kind, with one button that closes it. Like `getTranslation` it knows no brand. */
export function zuAlert(titleId?: TextId, messageId?: TextId): void {
  alert(textOf(titleId), textOf(messageId))
}
