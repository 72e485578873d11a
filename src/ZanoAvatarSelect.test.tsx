import { DEFAULT_AVATAR_BASE_URL } from '@core/index'
import { type ConnectivityStatus, setConnectivityStatus } from '@core/state/session/connectivity'
import { startApp } from '@testing/startApp'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ZanoAvatarSelect } from './ZanoAvatarSelect'

async function open(status: ConnectivityStatus) {
  const { store, wrapper } = await startApp()
  store.dispatch(setConnectivityStatus(status))
  const setValue = jest.fn()
  render(<ZanoAvatarSelect setValue={setValue} />, { wrapper })
  return setValue
}

const avatar = (name: string) => screen.getByRole('button', { name })

test('selects one avatar at a time', async () => {
  const setValue = await open('online')
  expect(screen.getAllByRole('button')).toHaveLength(45)

  fireEvent.press(avatar('guinea pig'))
  expect(setValue).toHaveBeenLastCalledWith(`${DEFAULT_AVATAR_BASE_URL}/ZANO/guinea-pig.webp`)
  fireEvent.press(avatar('fox'))
  expect(setValue).toHaveBeenLastCalledWith(`${DEFAULT_AVATAR_BASE_URL}/ZANO/fox.webp`)
  expect(avatar('fox')).toBeSelected()
  expect(avatar('guinea pig')).not.toBeSelected()
})

test('shows no avatars while the phone is offline', async () => {
  await open('offline')
  expect(await screen.findByText('No Internet Connection')).toBeOnTheScreen()
  expect(screen.queryByRole('button')).toBeNull()
})

test('shows a spinner until the connection is known', async () => {
  await open('unknown')
  expect(screen.getByRole('progressbar')).toBeOnTheScreen()
  expect(screen.queryByText('No Internet Connection')).toBeNull()
})
