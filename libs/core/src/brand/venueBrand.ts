import { useAppSelector } from '@core/state/store'
import { selectAvailableVenues } from '@core/state/venueSelection'
import { type Brand, useZuBrand, useZuBrandRegistry } from './brand'
import { type ComponentColourTable, processComponentColours } from './colours'
import { type BaseColourPalette, useZuActivePalette } from './palettes'
import { type ThemeName, useZuTheme } from './theme'

/** Unlike the active palette, one that a brand gives here is taken as it is: a role that it lacks has no colour. */
const paletteOf = (brand: Brand | undefined, theme: ThemeName) => brand?.baseColours[theme] ?? brand?.baseColours.default

const entryFor = <Slot extends string>(table: ComponentColourTable<Slot>, theme: ThemeName) => table[theme] ?? table.default

/** The brand outside all venues. */
export function useZuBaseBrand(): Brand {
  const active = useZuBrand()
  return useZuBrandRegistry()?.baseBrand ?? active
}

export function useZuBaseBrandPalette(): Partial<BaseColourPalette> {
  const { theme } = useZuTheme()
  const active = useZuActivePalette()
  return paletteOf(useZuBaseBrand(), theme) ?? active
}

/** Nothing for a venue that the app does not offer. */
export function useZuVenueBrand(venueId?: string): Brand | undefined {
  const registry = useZuBrandRegistry()
  const venue = useAppSelector(selectAvailableVenues).find((available) => available.venueId === venueId)
  return venueId && venue ? registry?.resolveBrand(venue.brandId) : undefined
}

export function useZuVenueBrandPalette(venueId?: string): Partial<BaseColourPalette> {
  const { theme } = useZuTheme()
  const active = useZuActivePalette()
  return paletteOf(useZuVenueBrand(venueId), theme) ?? active
}

export function useZuActiveComponentColours<Slot extends string>(table: ComponentColourTable<Slot>) {
  return processComponentColours(entryFor(table, useZuTheme().theme), useZuActivePalette())
}

export function useZuBaseBrandComponentColours<Slot extends string>(table: ComponentColourTable<Slot>) {
  return processComponentColours(entryFor(table, useZuTheme().theme), useZuBaseBrandPalette())
}

export function useZuVenueBrandComponentColours<Slot extends string>(table: ComponentColourTable<Slot>, venueId?: string) {
  return processComponentColours(entryFor(table, useZuTheme().theme), useZuVenueBrandPalette(venueId))
}
