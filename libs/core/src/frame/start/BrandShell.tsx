import { ZuConfigProvider } from '@core/brand/appConfig'
import { type BrandRegistry, ZuBrandProvider, ZuBrandRegistryProvider } from '@core/brand/brand'
import { ZuCoreComponentsProvider } from '@core/brand/components'
import { setCoreComponentsLoader } from '@core/brand/coreComponents'
import { ZuBaseColourPalettesProvider } from '@core/brand/palettes'
import { ZuTailwindThemeProvider } from '@core/brand/styleVariables'
import { TranslationProvider } from '@core/brand/texts'
import { ZuThemeProvider } from '@core/brand/theme'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import type { AppConfig } from '@core/state/store/app'
import { cssInterop } from 'nativewind'
import { type PropsWithChildren, useEffect } from 'react'
import { Animated } from 'react-native'
import { hideWebSplash } from './hideWebSplash'

// without this, `Animated.View` silently ignores `className`
cssInterop(Animated.View, { className: 'style' })

setCoreComponentsLoader(() => import('./mainChunk'))

type BrandShellProps = {
  config: AppConfig
  brandRegistry: BrandRegistry
  /** all available venues */
  venues: VenueDescriptor[]
  /** the venue that the guest has selected */
  selected?: VenueDescriptor | null
}

/**
 * Provides the brand of the selected venue or, if the app has a single venue, of that one; otherwise the base brand. Works without the
 * store, because new guests see the first onboarding step before the store exists.
 */
export function BrandShell({ config, brandRegistry, venues, selected, children }: PropsWithChildren<BrandShellProps>) {
  const brandId = (selected ?? (venues.length === 1 ? venues[0] : undefined))?.brandId
  useEffect(hideWebSplash, [])
  const brand = brandId ? brandRegistry.resolveBrand(brandId) : brandRegistry.baseBrand
  return (
    <ZuConfigProvider config={config}>
      <ZuThemeProvider>
        <ZuBrandRegistryProvider registry={brandRegistry} venues={venues}>
          <ZuBrandProvider brand={brand}>
            <ZuCoreComponentsProvider components={brand.components}>
              <ZuBaseColourPalettesProvider custom={brand.baseColours}>
                <ZuTailwindThemeProvider>
                  <TranslationProvider resolveText={brand.resolveText}>{children}</TranslationProvider>
                </ZuTailwindThemeProvider>
              </ZuBaseColourPalettesProvider>
            </ZuCoreComponentsProvider>
          </ZuBrandProvider>
        </ZuBrandRegistryProvider>
      </ZuThemeProvider>
    </ZuConfigProvider>
  )
}
