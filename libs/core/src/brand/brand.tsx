import { useAppSelector } from '@core/state/store'
import { selectAvailableVenues, selectSelectedVenue } from '@core/state/venueSelection'
import { type ComponentType, createContext, type PropsWithChildren, useContext } from 'react'
import type { ImageSourcePropType } from 'react-native'
import type { BaseColourPalette } from './palettes'
import type { BrandFonts } from './styleVariables'
import type { ResolveText } from './texts'
import type { ThemeName } from './theme'

/** Through this one record a customer changes how the app looks and speaks. Built at start, never changed. */
export type Brand = {
  baseColours: Record<ThemeName, Partial<BaseColourPalette>>
  components?: Record<string, ComponentType<never> | undefined>
  fonts?: BrandFonts
  heroCarousel?: { defaultBackgroundImage?: ImageSourcePropType }
  resolveText?: ResolveText
}

export type BrandRegistry = { resolveBrand: (brandId?: string) => Brand; baseBrand: Brand }

export const createBrandRegistry = ({ brands, baseBrand }: { brands: Record<string, Brand>; baseBrand: Brand }): BrandRegistry => ({
  resolveBrand: (brandId) => (brandId !== undefined && Object.hasOwn(brands, brandId) && brands[brandId]) || baseBrand,
  baseBrand,
})

export const defaultBrand: Brand = {
  baseColours: {
    default: {
      primary: '#0B263D',
      secondary: '#0B263D',
      tertiary: '#2F3D4C',
      link: '#449CCB',
      highlight: '#D55C2D',
      textPrimary: '#1A1A1A',
      textSecondary: '#474747',
      canvas: '#FFFFFF',
      error: '#851024',
    },
  },
}

const BrandContext = createContext(defaultBrand)
const BrandRegistryContext = createContext<BrandRegistry | undefined>(undefined)

export const useZuBrand = () => useContext(BrandContext)
export const useZuBrandRegistry = () => useContext(BrandRegistryContext)

export function ZuBrandProvider({ brand = defaultBrand, children }: PropsWithChildren<{ brand?: Brand }>) {
  return <BrandContext value={brand}>{children}</BrandContext>
}

export function ZuBrandRegistryProvider({ registry, children }: PropsWithChildren<{ registry: BrandRegistry }>) {
  return <BrandRegistryContext value={registry}>{children}</BrandRegistryContext>
}

/** The brand of the venue that the guest is in; an app with one venue is always in it. */
export function useActiveBrand(registry: BrandRegistry): Brand {
  const selected = useAppSelector(selectSelectedVenue)
  const available = useAppSelector(selectAvailableVenues)
  const venue = selected ?? (available.length === 1 ? available[0] : undefined)
  return venue?.brandId ? registry.resolveBrand(venue.brandId) : registry.baseBrand
}
