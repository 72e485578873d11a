import { startTestServer } from '@testing/testServer'
import { render, screen } from '@testing-library/react-native'
import { RemotePicture } from './RemotePicture'

const asked: string[] = []
let server: Awaited<ReturnType<typeof startTestServer>>
beforeAll(async () => {
  server = await startTestServer(({ url = '' }, reply) => {
    asked.push(url)
    if (url.startsWith('/gone')) reply.statusCode = 404
    reply.end(`<svg viewBox="0 0 9 9"><path testID="${url}" d="M0 0h9v9"/></svg>`)
  })
})
afterAll(() => server.stop())

test('a phone draws vectors by itself, and the fallback for one that does not load', async () => {
  const picture = (source: string) => (
    <RemotePicture source={server.origin + source} fallback={{ uri: `${server.origin}/fallback.SVG?v=1` }} label="Avatar" />
  )
  render(picture('/fox.svg'))
  expect(await screen.findByTestId('/fox.svg')).toBeOnTheScreen()
  expect(screen.getByRole('image', { name: 'Avatar' })).toBeOnTheScreen()

  screen.update(picture('/gone.svg'))
  expect(await screen.findByTestId('/fallback.SVG?v=1')).toBeOnTheScreen()
  expect(asked).toEqual(['/fox.svg', '/gone.svg', '/fallback.SVG?v=1'])
})
