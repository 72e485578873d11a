import type { TextId } from '@core/brand/defaultLocales'
import { phone } from '@device/phone'
import { zuAlert } from './zuAlert'

test.each([
  ['AddingFailed', 'InvalidClaimLink', 'Adding failed', 'This link appears to be broken. Please contact support.'],
  ['AccountDeletionSuccess', undefined, 'Account deleted', ''],
  ['toString' as TextId, undefined, '', ''],
] as const)('title %s and message %s show "%s" and "%s"', (titleId, messageId, title, message) => {
  zuAlert(titleId, messageId)
  expect(phone.alerts).toMatchObject([{ title, message, choices: ['OK'] }])
})
