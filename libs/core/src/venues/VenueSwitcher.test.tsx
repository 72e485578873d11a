import { createBrandRegistry } from '@core/brand/brand'
import { buildBrand } from '@core/brand/buildBrand'
import { withZuComponentOverrides } from '@core/brand/components'
import { ZuCoreComponents } from '@core/brand/coreComponents'
import { defaultBrand } from '@core/brand/defaultBrand'
import { useZuActivePalette } from '@core/brand/palettes'
import { AppShell } from '@core/frame/start/AppShell'
import { createAppStore } from '@core/frame/start/createAppStore'
import { setSelectedVenue, type VenueDescriptor } from '@core/state/content/venueSelection'
import { config } from '@testing/config'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Provider } from 'react-redux'
import { AllVenuesRow } from './AllVenuesRow'
import { allVenuesRowColours } from './allVenuesRowLook'
import { VenueSwitcher } from './VenueSwitcher'

const zuColour = { default: { ...allVenuesRowColours.default, allVenuesBg: 'gold' } }
const customer = buildBrand({ components: { AllVenuesRow: withZuComponentOverrides(AllVenuesRow, { zuColour }) } })
const brandIn = (primary: string) => buildBrand({ inheritFrom: [defaultBrand, customer], baseColours: { default: { primary } } })
const brandRegistry = createBrandRegistry({ brands: { cindora: brandIn('blue'), marivel: brandIn('teal') }, baseBrand: brandIn('black') })

const cindora: VenueDescriptor = { venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora' }
const shadrel: VenueDescriptor = { venueId: 'ZANO_CR_SD', brandId: 'shadrel', name: 'Shadrel', isVirtual: true }
const marivel: VenueDescriptor = { venueId: 'ZANO_MV', brandId: 'marivel', name: 'Marivel' }

/** Stands for any screen: what it wears is the active brand's. */
const Page = () => <View testID="page" style={{ backgroundColor: useZuActivePalette().primary }} />

function enter(venue: VenueDescriptor, available = [cindora, shadrel, marivel]) {
  const { store } = createAppStore(config, available)
  store.dispatch(setSelectedVenue(venue))
  render(
    <Provider store={store}>
      <AppShell config={config} brandRegistry={brandRegistry}>
        <Page />
        <VenueSwitcher />
      </AppShell>
    </Provider>,
  )
  return store
}

const animate = () => act(() => jest.advanceTimersByTime(500))
/** The uppermost: an open menu lies over the screen. */
const button = (name: string) => screen.getAllByRole('button', { name }).at(-1)!
const expectPageIn = (backgroundColor: string) =>
  expect(screen.getByTestId('page', { includeHiddenElements: true })).toHaveStyle({ backgroundColor })

function openMenuOf(name: string) {
  fireEvent.press(button(name))
  animate()
  expect(screen.getByText('Select your park')).toBeOnTheScreen()
}

beforeAll(() => ZuCoreComponents.VenueRow.load())
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a choice recolours the app once the menu has gone; each row keeps the colours of its own venue', () => {
  enter(cindora)
  openMenuOf('Cindora')
  expect(button('Cindora')).toBeSelected()
  expect(button('Marivel')).toHaveStyle({ backgroundColor: 'teal' })
  expect(button('All Parks')).toHaveStyle({ backgroundColor: 'gold' })
  expect(screen.queryByText('Shadrel')).toBeNull()

  fireEvent.press(button('Marivel'))
  expectPageIn('blue')
  animate()
  expectPageIn('teal')
  expect(screen.queryByText('Select your park')).toBeNull()

  openMenuOf('Marivel')
  expect(button('Cindora')).toHaveStyle({ backgroundColor: 'blue' })
  fireEvent.press(button('All Parks'))
  animate()
  expectPageIn('black')
})

test.each([
  ['what interrupts the closing drops the choice', ['Marivel', 'Close venue menu']],
  ['the venue that the guest is in is no new choice', ['Cindora']],
])('%s', (_, presses) => {
  const store = enter(cindora)
  openMenuOf('Cindora')
  const before = store.getState()
  for (const name of presses) fireEvent.press(button(name))
  animate()
  expect(store.getState()).toBe(before)
  expect(screen.queryByText('Select your park')).toBeNull()
})

test('a park and its event leave nothing to switch to', () => {
  enter(cindora, [cindora, shadrel])
  expect(screen.queryByRole('button')).toBeNull()
})
