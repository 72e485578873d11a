import { phone } from '@device/phone'
import { localPlatform } from '@testing/localPlatform'
import { shown } from '@testing/shown'
import { startScreens } from '@testing/startScreens'
import { until } from '@testing/until'
import { fireEvent, screen } from '@testing-library/react-native'

const platform = localPlatform()

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))

async function editAccount() {
  const { store, signIn, standIn } = await startScreens({ platform, identityPassword: '' })
  await signIn('mara@example.org')
  await standIn('ZANO_CR')
  await press('Profile Tab Button')
  await press('Edit account')
  return store
}

test('a guest who does not wait for his new name stays where he is when it is saved', async () => {
  const store = await editAccount()
  fireEvent.changeText(await screen.findByTestId('nickname-input'), 'Lena')
  fireEvent.press(screen.getByTestId('save-account-button'))
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  fireEvent.press(screen.getByRole('button', { name: 'Info Tab Button' }))
  await until('the name is saved', () => store.getState().user.userName === 'Lena')
  expect(shown()).toBe('MainTabs / Info / InfoScreen')
})

test('a guest who does not wait until his account is deleted hears that it was not', async () => {
  await editAccount()
  fireEvent.press(await screen.findByTestId('delete-account-button'))
  fireEvent.press(screen.getAllByRole('button', { name: 'Delete account' }).at(-1)!)
  fireEvent.press(screen.getByRole('button', { name: 'Info Tab Button' }))
  await until('he is told', () => phone.alerts.length)
  expect(phone.alerts.map(({ title }) => title)).toEqual(['Account deletion failed'])
})
