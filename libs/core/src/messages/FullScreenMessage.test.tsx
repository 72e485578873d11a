import { startApp } from '@testing/startApp'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { fetchAllCouponsAsync, setCurrentMessage } from './experience'
import { FullScreenMessage } from './FullScreenMessage'

const message = { id: 'refill', subject: 'A free refill', links: [{ type: 'offer', target: 'c-1' }] }

test('shows a code of an unsupported format as text and announces its title, also when the coupon is no longer found', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  const { store, renderScreen } = await startApp({ venue: 'ZANO_CR' })
  store.dispatch({ type: 'experience/getAll/fulfilled', payload: [message] })
  store.dispatch(setCurrentMessage({ message }))
  await renderScreen(<FullScreenMessage />)

  const receiveCoupon = (coupon: object | null) =>
    act(
      () =>
        void store.dispatch({ type: fetchAllCouponsAsync.fulfilled.type, payload: { venueId: 'ZANO_CR', coupons: { refill: coupon } } }),
    )
  receiveCoupon({ id: 'c-1', venueId: 'ZANO_CR', barcode: { format: 'ITF', data: '00123' } })
  fireEvent.press(screen.getByText('Redeem now'))
  expect(screen.getByText('00123')).toBeVisible()
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Present Code to Redeem Offer'])
  receiveCoupon(null)
  expect(screen.getByText('00123')).toBeVisible()
})
