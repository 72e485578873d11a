import { onLink } from './links'

const mockPhone = { start: (_url: string | null) => {}, open: (_event: { url: string }) => {} }

jest.mock('expo-linking', () => ({
  getInitialURL: () =>
    new Promise((resolve) => {
      mockPhone.start = resolve
    }),
  addEventListener: (_type: string, listener: (event: { url: string }) => void) => {
    mockPhone.open = listener
    return { remove: () => {} }
  },
}))

const settled = () => new Promise((resolve) => setTimeout(resolve))

test('reports the URL that started the app before a newer one, and nothing after unsubscribing', async () => {
  const opened = jest.fn()
  const end = onLink(opened)
  mockPhone.open({ url: 'app://second' })
  mockPhone.start('app://first')
  await settled()
  expect(opened.mock.calls).toEqual([['app://first'], ['app://second']])

  mockPhone.open({ url: 'app://third' })
  end()
  await settled()
  expect(opened).toHaveBeenCalledTimes(2)
})
