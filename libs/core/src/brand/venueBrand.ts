import { type Brand, useOfferedVenue, useZuBrand, useZuBrandRegistry } from './brand'
import { type ComponentColourTable, processComponentColours } from './colours'
import { type BaseColourPalette, useZuActivePalette } from './palettes'
import { type ThemeName, useZuTheme } from './theme'

/** Unlike the active palette, this is not merged with the default one: roles that the brand does not define have no colour. */
const paletteOf = (brand: Brand | undefined, theme: ThemeName) => brand?.baseColours[theme] ?? brand?.baseColours.default

/** The customer's brand, used outside all venues. */
export function useZuBaseBrand(): Brand {
  const active = useZuBrand()
  return useZuBrandRegistry()?.baseBrand ?? active
}

export function useZuBaseBrandPalette(): Partial<BaseColourPalette> {
  const { theme } = useZuTheme()
  const active = useZuActivePalette()
  return paletteOf(useZuBaseBrand(), theme) ?? active
}

/** Returns undefined for a venue that the app does not offer. */
export function useZuVenueBrand(venueId?: string): Brand | undefined {
  const registry = useZuBrandRegistry()
  const venue = useOfferedVenue(venueId)
  return venue && registry?.resolveBrand(venue.brandId)
}

/** Returns the active palette for a venue that the app does not offer. */
export function useZuVenueBrandPalette(venueId?: string): Partial<BaseColourPalette> {
  const { theme } = useZuTheme()
  const active = useZuActivePalette()
  return paletteOf(useZuVenueBrand(venueId), theme) ?? active
}

/** Resolves a colour table with a palette, for the active theme. */
export const useResolvedColours = <Name extends string>(palette: Partial<BaseColourPalette>, table: ComponentColourTable<Name>) =>
  processComponentColours(table[useZuTheme().theme] ?? table.default, palette)

export const useZuActiveComponentColours = <Name extends string>(table: ComponentColourTable<Name>) =>
  useResolvedColours(useZuActivePalette(), table)

export const useZuBaseBrandComponentColours = <Name extends string>(table: ComponentColourTable<Name>) =>
  useResolvedColours(useZuBaseBrandPalette(), table)

export const useZuVenueBrandComponentColours = <Name extends string>(table: ComponentColourTable<Name>, venueId?: string) =>
  useResolvedColours(useZuVenueBrandPalette(venueId), table)
