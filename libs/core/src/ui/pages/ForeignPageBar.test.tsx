import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { fireEvent, screen } from '@testing-library/react-native'
import { ForeignPageBar } from './ForeignPageBar'

test.each(['orq_session', 'access_token'])('opens the page in a new tab without the guest’s %s', async (name) => {
  const { renderScreen } = await startApp()
  await renderScreen(<ForeignPageBar url={`https://shop.example/?a=1&${name}=secret&b=2`} />)
  fireEvent.press(screen.getByRole('link'))
  expect(phone.opened).toMatchObject([{ url: 'https://shop.example/?a=1&b=2' }])
})
