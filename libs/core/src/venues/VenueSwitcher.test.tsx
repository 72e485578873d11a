import { createBrandRegistry } from '@core/brand/brand'
import { buildBrand } from '@core/brand/buildBrand'
import { withZuComponentOverrides } from '@core/brand/components'
import { ZuCoreComponents } from '@core/brand/coreComponents'
import { defaultBrand } from '@core/brand/defaultBrand'
import { useZuActivePalette } from '@core/brand/palettes'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { clock } from '@testing/clock'
import { startApp } from '@testing/startApp'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { AllVenuesRow } from './AllVenuesRow'
import { VenueSwitcher } from './VenueSwitcher'

const zuColour = { default: { allVenuesBg: 'gold' } }
const customer = buildBrand({ components: { AllVenuesRow: withZuComponentOverrides(AllVenuesRow, { zuColour }) } })
const brandIn = (primary: string) => buildBrand({ inheritFrom: [defaultBrand, customer], baseColours: { default: { primary } } })
const brands = createBrandRegistry({ brands: { cindora: brandIn('blue'), marivel: brandIn('teal') }, baseBrand: brandIn('black') })

const cindora: VenueDescriptor = { venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora' }
const shadrel: VenueDescriptor = { venueId: 'ZANO_CR_SD', brandId: 'shadrel', name: 'Shadrel', isVirtual: true }
const marivel: VenueDescriptor = { venueId: 'ZANO_MV', brandId: 'marivel', name: 'Marivel' }

/** Any screen, in the colour of the active brand. */
const Page = () => <View testID="page" style={{ backgroundColor: useZuActivePalette().primary }} />

async function enterCindora(venues = [cindora, shadrel, marivel]) {
  const { store, wrapper } = await startApp({ venues, venue: 'ZANO_CR', brands })
  render(
    <>
      <Page />
      <VenueSwitcher />
    </>,
    { wrapper },
  )
  return store
}

const animate = () => clock.pass(500)
/** The last match, because an open menu covers the screen. */
const button = (name: string) => screen.getAllByRole('button', { name }).at(-1)!
const expectPageIn = (backgroundColor: string) =>
  expect(screen.getByTestId('page', { includeHiddenElements: true })).toHaveStyle({ backgroundColor })

async function openMenuOf(name: string) {
  fireEvent.press(button(name))
  await animate()
  expect(screen.getByText('Select your park')).toBeOnTheScreen()
}

beforeAll(() => ZuCoreComponents.VenueRow.load())

test('changes the app’s colours after the menu has closed, and shows each row in the colours of its venue', async () => {
  await enterCindora()
  await openMenuOf('Cindora')
  expect(button('Cindora')).toBeSelected()
  expect(button('Marivel')).toHaveStyle({ backgroundColor: 'teal' })
  expect(button('All Parks')).toHaveStyle({ backgroundColor: 'gold' })
  expect(screen.queryByText('Shadrel')).toBeNull()

  fireEvent.press(button('Marivel'))
  expectPageIn('blue')
  await animate()
  expectPageIn('teal')
  expect(screen.queryByText('Select your park')).toBeNull()

  await openMenuOf('Marivel')
  expect(button('Cindora')).toHaveStyle({ backgroundColor: 'blue' })
  fireEvent.press(button('All Parks'))
  await animate()
  expectPageIn('black')
})

test.each([
  ['keeps the current venue if the guest closes the menu while it is still changing the venue', ['Marivel', 'Close venue menu']],
  ['does nothing for the current venue', ['Cindora']],
])('%s', async (_, presses) => {
  const store = await enterCindora()
  await openMenuOf('Cindora')
  const before = store.getState()
  for (const name of presses) fireEvent.press(button(name))
  await animate()
  expect(store.getState()).toBe(before)
  expect(screen.queryByText('Select your park')).toBeNull()
})

test('is hidden if there is only a park with its event', async () => {
  await enterCindora([cindora, shadrel])
  expect(screen.queryByRole('button')).toBeNull()
})
