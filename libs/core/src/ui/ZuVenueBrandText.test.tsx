import { type Brand, createBrandRegistry, ZuBrandProvider, ZuBrandRegistryProvider } from '@core/brand/brand'
import { ZuTailwindThemeProvider } from '@core/brand/styleVariables'
import venueSelection, { setAvailableVenues } from '@core/state/content/venueSelection'
import { configureStore } from '@reduxjs/toolkit'
import { wearOnPhone } from '@testing/phoneStyles'
import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { ZuVenueBrandText } from './ZuVenueBrandText'

const baseBrand: Brand = { baseColours: {}, brandTextStyles: { VenueSwitcher: { item: 'text-primary text-[30px]' } } }
const marivel: Brand = {
  baseColours: { default: { primary: '#0055A3' } },
  brandTextStyles: { VenueSwitcher: { item: 'text-primary text-[31px]' } },
}

beforeAll(() => wearOnPhone('text-primary text-[30px] text-[31px]'))

test.each([
  ['wears the colours and text styles of its venue', 'ZANO_MV', { color: 'rgba(0, 85, 163, 1)', fontSize: 31 }],
  ['wears the active ones for a venue that is not offered', 'ZANO_XX', { color: 'rgba(30, 110, 153, 1)', fontSize: 30 }],
])('%s', (_, venueId, style) => {
  const store = configureStore({ reducer: { venueSelection: venueSelection.reducer } })
  store.dispatch(setAvailableVenues([{ venueId: 'ZANO_MV', brandId: 'marivel', name: 'Marivel' }]))
  render(
    <Provider store={store}>
      <ZuBrandRegistryProvider registry={createBrandRegistry({ brands: { marivel }, baseBrand })}>
        <ZuBrandProvider brand={baseBrand}>
          <ZuTailwindThemeProvider>
            <ZuVenueBrandText component="VenueSwitcher" element="item" text="Marivel" venueId={venueId} />
          </ZuTailwindThemeProvider>
        </ZuBrandProvider>
      </ZuBrandRegistryProvider>
    </Provider>,
  )
  expect(screen.getByText('Marivel')).toHaveStyle(style)
})
