import venueSelection, { setSelectedVenue, type VenueDescriptor } from '@core/state/content/venueSelection'
import app, { setAppConfig } from '@core/state/store/app'
import { combineReducers, configureStore } from '@reduxjs/toolkit'
import { renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { DEFAULT_AVATAR_BASE_URL, useAvatarBaseUrl } from './useAvatarBaseUrl'

const venue = { venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora', avatarBaseUrl: 'https://cindora.example/faces' }

test.each<[avatar: string, { appId: string; venue?: VenueDescriptor; baseUrl?: string }, address: string]>([
  ['fox.webp', { appId: '' }, `${DEFAULT_AVATAR_BASE_URL}/default/fox.webp`],
  ['fox.webp', { appId: 'ZANO' }, `${DEFAULT_AVATAR_BASE_URL}/ZANO/fox.webp`],
  ['fox.webp', { appId: '', venue }, 'https://cindora.example/faces/ZANO_CR/fox.webp'],
  ['fox.webp', { appId: 'ZANO', venue, baseUrl: 'https://zano.example' }, 'https://zano.example/ZANO/fox.webp'],
  ['HTTPS://zano.example/fox.SVG', { appId: 'ZANO' }, 'HTTPS://zano.example/fox.SVG'],
  ['', { appId: 'ZANO' }, ''],
])('"%s" with %j lies at "%s"', (avatar, { appId, venue, baseUrl }, address) => {
  const store = configureStore({ reducer: combineReducers({ app: app.reducer, venueSelection: venueSelection.reducer }) })
  store.dispatch(setAppConfig({ appId }))
  if (venue) store.dispatch(setSelectedVenue(venue))
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  const { result } = renderHook(() => useAvatarBaseUrl({ baseUrl }), { wrapper })
  expect(result.current.getAvatarUrl(avatar)).toBe(address)
})
