import { type Brand, createBrandRegistry } from '@core/brand/brand'
import { applyPhoneStyles } from '@testing/phoneStyles'
import { startApp } from '@testing/startApp'
import { render, screen } from '@testing-library/react-native'
import { ZuVenueBrandText } from './ZuVenueBrandText'

const baseBrand: Brand = { baseColours: {}, brandTextStyles: { VenueSwitcher: { item: 'text-primary text-[30px]' } } }
const marivel: Brand = {
  baseColours: { default: { primary: '#0055A3' } },
  brandTextStyles: { VenueSwitcher: { item: 'text-primary text-[31px]' } },
}

beforeAll(() => applyPhoneStyles('text-primary text-[30px] text-[31px]'))

test.each([
  ['uses the colours and text styles of the given venue', 'ZANO_MV', { color: 'rgba(0, 85, 163, 1)', fontSize: 31 }],
  ['uses those of the active brand if the venue is not available', 'ZANO_XX', { color: 'rgba(30, 110, 153, 1)', fontSize: 30 }],
])('%s', async (_, venueId, style) => {
  const { wrapper } = await startApp({ brands: createBrandRegistry({ brands: { marivel }, baseBrand }) })
  render(<ZuVenueBrandText component="VenueSwitcher" element="item" text="Marivel" venueId={venueId} />, { wrapper })
  expect(screen.getByText('Marivel')).toHaveStyle(style)
})
