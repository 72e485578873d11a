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

const face = (name: string) => screen.getByRole('button', { name })

test('a guest takes a face, then another', async () => {
  const setValue = await open('online')
  expect(screen.getAllByRole('button')).toHaveLength(45)

  fireEvent.press(face('guinea pig'))
  expect(setValue).toHaveBeenLastCalledWith(`${DEFAULT_AVATAR_BASE_URL}/ZANO/guinea-pig.webp`)
  fireEvent.press(face('fox'))
  expect(setValue).toHaveBeenLastCalledWith(`${DEFAULT_AVATAR_BASE_URL}/ZANO/fox.webp`)
  expect(face('fox')).toBeSelected()
  expect(face('guinea pig')).not.toBeSelected()
})

test('without the platform there are no faces to take', async () => {
  await open('offline')
  expect(await screen.findByText('No Internet Connection')).toBeOnTheScreen()
  expect(screen.queryByRole('button')).toBeNull()
})

test('until the connection is known the guest waits', async () => {
  await open('unknown')
  expect(screen.getByRole('progressbar')).toBeOnTheScreen()
  expect(screen.queryByText('No Internet Connection')).toBeNull()
})
