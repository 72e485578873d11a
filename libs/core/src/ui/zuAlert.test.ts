import type { TextId } from '@core/brand/defaultLocales'
import { phone } from '@device/phone'
import { zuAlert } from './zuAlert'

test.each([
  [
    'the texts of title and message',
    'AddingFailed',
    'InvalidClaimLink',
    'Adding failed',
    'This link appears to be broken. Please contact support.',
  ],
  ['no message if none is given', 'AccountDeletionSuccess', undefined, 'Account deleted', ''],
  ['no title for an unknown text id', 'toString' as TextId, undefined, '', ''],
] as const)('shows %s', (_, titleId, messageId, title, message) => {
  zuAlert(titleId, messageId)
  expect(phone.alerts).toMatchObject([{ title, message, choices: ['OK'] }])
})
