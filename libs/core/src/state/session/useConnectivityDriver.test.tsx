import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { startApp } from '@testing/startApp'
import { act, renderHook } from '@testing-library/react-native'
import { useConnectivityDriver } from './useConnectivityDriver'
import { useInternetAvailability } from './useInternetAvailability'

const probe = jest.spyOn(globalThis, 'fetch')
const platformReplies = async () => new Response()
const platformIsUnreachable = async () => Promise.reject(new TypeError('Network request failed'))

beforeEach(() => {
  clock.stop()
  probe.mockReset().mockImplementation(platformReplies)
})

function useDrivenAvailability() {
  useConnectivityDriver()
  return useInternetAvailability()
}

async function start() {
  const { wrapper } = await startApp()
  return renderHook(useDrivenAvailability, { wrapper })
}

/** Starts the app and waits for the first probes. */
async function startAndSettle() {
  const hook = await start()
  await clock.pass(1000)
  probe.mockClear()
  return hook
}

test('checks the status at start', async () => {
  const { result } = await start()
  expect(result.current).toMatchObject({ status: 'unknown', isConnected: null, isLoading: true })
  await clock.pass(0)
  expect(result.current).toMatchObject({ status: 'online', isConnected: true, isLoading: false })
})

test('sends a single probe, one second after the last of several network changes', async () => {
  await startAndSettle()
  for (let change = 0; change < 5; change++) {
    phone.network = 'online'
    await clock.pass(200)
  }
  await clock.pass(799)
  expect(probe).not.toHaveBeenCalled()
  await clock.pass(1)
  expect(probe).toHaveBeenCalledTimes(1)
})

test('shows a lost network immediately and cancels the probe', async () => {
  const { result } = await startAndSettle()
  phone.network = 'online'
  await act(async () => {
    phone.network = 'offline'
  })
  expect(result.current).toMatchObject({ status: 'offline', isConnected: false })
  await clock.pass(5000)
  expect(probe).not.toHaveBeenCalled()
})

test.each(['online', 'offline'] as const)('a late reply to a probe does not hide a lost network (status before: %s)', async (before) => {
  const { result } = await startAndSettle()
  await act(async () => {
    phone.network = before
  })
  let sendReply = (_: Response) => {}
  probe.mockImplementation(
    () =>
      new Promise((resolve) => {
        sendReply = resolve
      }),
  )
  phone.network = 'online'
  await clock.pass(1000)
  await act(async () => {
    phone.network = 'offline'
    sendReply(new Response())
  })
  await clock.pass(0)
  expect(result.current.status).toBe('offline')
})

test('probes an unreachable platform every 30 seconds until it replies', async () => {
  const { result } = await startAndSettle()
  probe.mockImplementation(platformIsUnreachable)
  await act(() => result.current.recheckConnection())
  expect(result.current).toMatchObject({ status: 'degraded', isConnected: false, isLoading: false })

  probe.mockClear()
  await clock.pass(60_000)
  expect(probe).toHaveBeenCalledTimes(2)
  probe.mockImplementation(platformReplies)
  await clock.pass(30_000)
  await clock.pass(60_000)
  expect(result.current.status).toBe('online')
  expect(probe).toHaveBeenCalledTimes(3)
})

test('probes again when the app returns to the foreground, but not after unmounting', async () => {
  const { unmount } = await startAndSettle()
  phone.setAppState('background')
  await act(async () => phone.setAppState('active'))
  expect(probe).toHaveBeenCalledTimes(1)

  phone.network = 'online'
  unmount()
  phone.setAppState('background')
  phone.setAppState('active')
  await clock.pass(60_000)
  expect(probe).toHaveBeenCalledTimes(1)
})
