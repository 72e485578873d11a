import { render } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { Notice } from './Notice'

test('phones announce a notice when it appears, and again only when its text changes', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  const page = render(<Notice announcement="Activation failed." />)
  page.update(<Notice announcement="Activation failed." />)
  page.update(<Notice announcement="No connection." />)
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Activation failed.', 'No connection.'])
})
