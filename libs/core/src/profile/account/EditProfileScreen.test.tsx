import { localPlatform } from '@testing/localPlatform'
import { shown } from '@testing/shown'
import { startScreens } from '@testing/startScreens'
import { until } from '@testing/until'
import { fireEvent, screen } from '@testing-library/react-native'

const platform = localPlatform()

test('a guest who does not wait for his new name stays where he is when it is saved', async () => {
  const { store, signIn, standIn } = await startScreens({ platform })
  await signIn('mara@example.org')
  await standIn('ZANO_CR')
  const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))
  await press('Profile Tab Button')
  await press('Edit account')
  fireEvent.changeText(await screen.findByTestId('nickname-input'), 'Lena')
  fireEvent.press(screen.getByTestId('save-account-button'))
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  fireEvent.press(screen.getByRole('button', { name: 'Info Tab Button' }))
  await until('the name is saved', () => store.getState().user.userName === 'Lena')
  expect(shown()).toBe('MainTabs / Info / InfoScreen')
})
