import { AppShell } from '@core/frame/start/AppShell'
import { createAppStore } from '@core/frame/start/createAppStore'
import { buildBrand, createBrandRegistry, DEFAULT_AVATAR_BASE_URL, defaultBrand } from '@core/index'
import { type ConnectivityStatus, setConnectivityStatus } from '@core/state/session/connectivity'
import { config } from '@testing/config'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { ZanoAvatarSelect } from './ZanoAvatarSelect'

function open(status: ConnectivityStatus) {
  const { store } = createAppStore(config, [])
  store.dispatch(setConnectivityStatus(status))
  const setValue = jest.fn()
  render(
    <Provider store={store}>
      <AppShell config={config} brandRegistry={createBrandRegistry({ brands: {}, baseBrand: buildBrand({ inheritFrom: [defaultBrand] }) })}>
        <ZanoAvatarSelect setValue={setValue} />
      </AppShell>
    </Provider>,
  )
  return setValue
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const face = (name: string) => screen.getByRole('button', { name })

test('a guest takes a face, then another', () => {
  const setValue = open('online')
  expect(screen.getAllByRole('button')).toHaveLength(45)

  fireEvent.press(face('guinea pig'))
  expect(setValue).toHaveBeenLastCalledWith(`${DEFAULT_AVATAR_BASE_URL}/ZANO/guinea-pig.webp`)
  fireEvent.press(face('fox'))
  expect(setValue).toHaveBeenLastCalledWith(`${DEFAULT_AVATAR_BASE_URL}/ZANO/fox.webp`)
  expect(face('fox')).toBeSelected()
  expect(face('guinea pig')).not.toBeSelected()
})

test('without the platform there are no faces to take', () => {
  open('offline')
  expect(screen.getByText('No Internet Connection')).toBeOnTheScreen()
  expect(screen.queryByRole('button')).toBeNull()
})

test('until the connection is known the guest waits', () => {
  open('unknown')
  expect(screen.getByRole('progressbar')).toBeOnTheScreen()
  expect(screen.queryByText('No Internet Connection')).toBeNull()
})
