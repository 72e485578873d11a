import { phone } from '@device/phone'
import { render } from '@testing-library/react-native'
import { App } from './App'

test('each time that it is drawn, the app holds the phone upright', () => {
  phone.mayTurn = true
  render(<App />)
  expect(phone.mayTurn).toBe(false)
})
