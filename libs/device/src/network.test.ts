import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import { network, onNetwork } from './network'

jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: { configure: jest.fn(), fetch: jest.fn(), addEventListener: jest.fn(() => () => {}) },
}))

const state = (isConnected: boolean, type = 'wifi') => ({ isConnected, isInternetReachable: false, type, details: null }) as NetInfoState
const emit = (now: NetInfoState) => jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0](now)

test.each([
  [true, { connected: true, reachable: null, type: 'wifi' }],
  [false, { connected: false, reachable: false, type: 'wifi' }],
])('on iOS, does not know whether the internet is reachable, except when offline (connected: %s)', async (connected, expected) => {
  jest.mocked(NetInfo.fetch).mockResolvedValue(state(connected))
  expect(await network()).toEqual(expected)
})

test('reports each change once, and nothing after unsubscribing', () => {
  const types: string[] = []
  const end = onNetwork((now) => types.push(now.type))
  for (const type of ['wifi', 'wifi', 'cellular']) emit(state(true, type))
  end()
  emit(state(true, 'wifi'))
  expect(types).toEqual(['wifi', 'cellular'])
})
