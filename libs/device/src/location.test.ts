import { watchPosition } from './location'

const mockWatch = { start: (_end: { remove: () => void }) => {}, deliver: (_place: object) => {} }

jest.mock('expo-location', () => ({
  Accuracy: {},
  watchPositionAsync: (_options: object, onPlace: (place: object) => void) => {
    mockWatch.deliver = onPlace
    return new Promise((resolve) => {
      mockWatch.start = resolve
    })
  },
}))

test('stops a watch that is ended before it has started, and reports no position', async () => {
  const onFix = jest.fn()
  const remove = jest.fn()
  const end = watchPosition({ accuracy: 'balanced' }, onFix)
  end()
  mockWatch.start({ remove })
  mockWatch.deliver({ coords: {}, timestamp: 0 })
  await Promise.resolve()
  end()
  expect(remove).toHaveBeenCalledTimes(1)
  expect(onFix).not.toHaveBeenCalled()
})
