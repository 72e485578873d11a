import { phone } from '@device/phone'
import { localServer } from '@testing/localServer'
import { waitUntil } from '@testing/waitUntil'
import { act, render, screen } from '@testing-library/react-native'
import { RemoteImage } from './RemoteImage'

let missingPath = '/gone'
const server = localServer(
  ({ url }) =>
    new Response(`<svg viewBox="0 0 9 9"><path testID="${url}" d="M0 0h9v9"/></svg>`, { status: url.startsWith(missingPath) ? 404 : 200 }),
)

test('phones render SVG files, and the fallback for one that does not load', async () => {
  const avatar = (source: string) => (
    <RemoteImage source={server.origin + source} fallback={{ uri: `${server.origin}/fallback.SVG?v=1` }} label="Avatar" />
  )
  render(avatar('/fox.svg'))
  await waitUntil('the fox is there', () => screen.queryByTestId('/fox.svg'))
  expect(screen.getByRole('image', { name: 'Avatar' })).toBeOnTheScreen()

  screen.update(avatar('/gone.svg'))
  await waitUntil('the fallback is there', () => screen.queryByTestId('/fallback.SVG?v=1'))
  expect(server.requests.map(({ url }) => url)).toEqual(['/fox.svg', '/gone.svg', '/fallback.SVG?v=1'])
})

test('requests an image that failed offline again when the network is back', async () => {
  // this changes only what the phone reports: the server still replies, and has to reject the image
  phone.network = 'offline'
  missingPath = '/owl'
  render(<RemoteImage source={`${server.origin}/owl.svg`} fallback={`${server.origin}/fox.svg`} label="Avatar" />)
  await waitUntil('the fallback is there', () => screen.queryByTestId('/fox.svg'))

  missingPath = '/gone'
  act(() => {
    phone.network = 'online'
  })
  await waitUntil('the owl is there', () => screen.queryByTestId('/owl.svg'))
})
