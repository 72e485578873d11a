import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { startApp } from '@testing/startApp'
import { renderHook } from '@testing-library/react-native'
import { DEFAULT_AVATAR_BASE_URL } from './defaultAvatarBaseUrl'
import { useAvatarBaseUrl } from './useAvatarBaseUrl'

const venue = { venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora', avatarBaseUrl: 'https://cindora.example/faces' }

test.each<[avatar: string, { appId: string; venue?: VenueDescriptor; baseUrl?: string }, url: string]>([
  ['fox.webp', { appId: '' }, `${DEFAULT_AVATAR_BASE_URL}/default/fox.webp`],
  ['fox.webp', { appId: 'ZANO' }, `${DEFAULT_AVATAR_BASE_URL}/ZANO/fox.webp`],
  ['fox.webp', { appId: '', venue }, 'https://cindora.example/faces/ZANO_CR/fox.webp'],
  ['fox.webp', { appId: 'ZANO', venue, baseUrl: 'https://zano.example' }, 'https://zano.example/ZANO/fox.webp'],
  ['HTTPS://zano.example/fox.SVG', { appId: 'ZANO' }, 'HTTPS://zano.example/fox.SVG'],
  ['', { appId: 'ZANO' }, ''],
])('resolves "%s" with %j to "%s"', async (avatar, { appId, venue, baseUrl }, url) => {
  const { wrapper } = await startApp({ appId, venues: venue && [venue], venue: venue?.venueId })
  const { result } = renderHook(() => useAvatarBaseUrl({ baseUrl }), { wrapper })
  expect(result.current.getAvatarUrl(avatar)).toBe(url)
})
