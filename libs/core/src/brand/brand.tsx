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

/** Classes of texts, by component and element. */
export type BrandTextStyles = Record<string, Record<string, string>>

/** Settings of individual screens, defined by the screens that read them. */
export type BrandOverrides = Record<string, unknown>

export type BrandColours = Record<ThemeName, Partial<BaseColourPalette>>

export type HeroCarouselSettings = {
  /** for slides whose image is missing, still loading or has failed */
  defaultBackgroundImage?: ImageSourcePropType
  activeDotColour?: string
  /** renders one copy of the strip that repeats along the bottom of the carousel */
  SvgHeader?: ComponentType
  /** height of `SvgHeader`, until the carousel has measured it */
  svgHeaderHeight?: number
  /** distance between `SvgHeader` and the bottom of the carousel; a negative one cuts off its lower edge */
  svgBottomOffset?: number
  /** width of `SvgHeader`, until the carousel has measured it */
  viewBoxWidth?: number
  /** replaces the core's component for a slide */
  HeroCarouselItem?: ComponentType<never>
}

/** All of a brand's colours, texts, components and settings. Created at start and never changed. */
export type Brand = {
  baseColours: BrandColours
  componentColours?: ComponentColourSet
  brandTextStyles?: BrandTextStyles
  fonts?: BrandFonts
  components?: ComponentTable
  overrides?: BrandOverrides
  tabBarConfig?: BrandTabBarConfig
  /** whether the tab bar floats, unless the CMS decides it */
  defaultFloatingTabBar?: boolean
  /** home cards if the CMS has none; its hero card is also used if the CMS has no hero card with slides */
  homeScreenFallback?: HomeScreenCard[]
  heroCarousel?: HeroCarouselSettings
  /** phone number and texts for the ski patrol's screen (`PatrolConfig`) */
  patrol?: Record<string, unknown>
  resolveText?: ResolveText
  /** texts for brands that inherit from this one, without those passed to `buildBrand`; screens use `resolveText` */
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

/** Returns undefined for a venue that the app does not offer. */
export function useOfferedVenue(venueId?: string) {
  const venues = useContext(OfferedVenuesContext)
  return venueId ? venues.find((venue) => venue.venueId === venueId) : undefined
}

export function ZuBrandProvider({ brand = defaultBrand, children }: PropsWithChildren<{ brand?: Brand }>) {
  return <BrandContext value={brand}>{children}</BrandContext>
}

type BrandRegistryProviderProps = { registry: BrandRegistry; venues?: VenueDescriptor[] }

/** Provides all brands and venues, for components that show a venue other than the active one in its own brand. */
export function ZuBrandRegistryProvider({ registry, venues = noVenues, children }: PropsWithChildren<BrandRegistryProviderProps>) {
  return (
    <BrandRegistryContext value={registry}>
      <OfferedVenuesContext value={venues}>{children}</OfferedVenuesContext>
    </BrandRegistryContext>
  )
}
