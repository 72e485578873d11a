import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { type ComponentType, createContext, type PropsWithChildren, useContext } from 'react'
import type { ImageSourcePropType } from 'react-native'
import type { ComponentTable } from './componentSlots'
import { defaultBrand } from './defaultBrand'
import type { HomeScreenCard } from './defaultHomeCards'
import type { ComponentColourSet } from './flatColours'
import type { BaseColourPalette } from './palettes'
import type { BrandFonts } from './styleVariables'
import type { BrandTabBarConfig } from './tabBarConfig'
import type { LocaleTable, ResolveText } from './texts'
import type { ThemeName } from './theme'

/** Class strings of texts, by the component that shows them and by element. */
export type BrandTextStyles = Record<string, Record<string, string>>

/** Settings of single screens. What a key means belongs to the screen that reads it. */
export type BrandOverrides = Record<string, unknown>

export type BrandColours = Record<ThemeName, Partial<BaseColourPalette>>

export type HeroCarouselSettings = {
  /** for a slide without a picture of its own, and until that is there */
  defaultBackgroundImage?: ImageSourcePropType
  activeDotColour?: string
  /** draws one copy of the strip at the carousel's foot, `viewBoxWidth` wide */
  SvgHeader?: ComponentType
  svgHeaderHeight?: number
  svgBottomOffset?: number
  viewBoxWidth?: number
  /** draws one slide in place of the core's */
  HeroCarouselItem?: ComponentType<never>
}

/** Through this one record a customer changes how the app looks and speaks. Built at start, never changed. */
export type Brand = {
  baseColours: BrandColours
  componentColours?: ComponentColourSet
  brandTextStyles?: BrandTextStyles
  fonts?: BrandFonts
  components?: ComponentTable
  overrides?: BrandOverrides
  tabBarConfig?: BrandTabBarConfig
  defaultFloatingTabBar?: boolean
  /** the home cards where no order is configured for the venue */
  homeScreenFallback?: HomeScreenCard[]
  heroCarousel?: HeroCarouselSettings
  patrol?: Record<string, unknown>
  resolveText?: ResolveText
  locales?: LocaleTable
}

export type BrandRegistry = { resolveBrand: (brandId?: string) => Brand; baseBrand: Brand }

export const createBrandRegistry = ({ brands, baseBrand }: { brands: Record<string, Brand>; baseBrand: Brand }): BrandRegistry => ({
  resolveBrand: (brandId) => (brandId !== undefined && Object.hasOwn(brands, brandId) && brands[brandId]) || baseBrand,
  baseBrand,
})

const BrandContext = createContext(defaultBrand)
const BrandRegistryContext = createContext<BrandRegistry | undefined>(undefined)
const noVenues: VenueDescriptor[] = []
const OfferedVenuesContext = createContext(noVenues)

export const useZuBrand = () => useContext(BrandContext)
export const useZuBrandRegistry = () => useContext(BrandRegistryContext)

/** Nothing for a venue that the app does not offer. */
export function useOfferedVenue(venueId?: string) {
  const venues = useContext(OfferedVenuesContext)
  return venueId ? venues.find((venue) => venue.venueId === venueId) : undefined
}

export function ZuBrandProvider({ brand = defaultBrand, children }: PropsWithChildren<{ brand?: Brand }>) {
  return <BrandContext value={brand}>{children}</BrandContext>
}

type Offer = { registry: BrandRegistry; venues?: VenueDescriptor[] }

/** Hands down all brands and the venues on offer, for what wears the look of another venue than the active one. */
export function ZuBrandRegistryProvider({ registry, venues = noVenues, children }: PropsWithChildren<Offer>) {
  return (
    <BrandRegistryContext value={registry}>
      <OfferedVenuesContext value={venues}>{children}</OfferedVenuesContext>
    </BrandRegistryContext>
  )
}
