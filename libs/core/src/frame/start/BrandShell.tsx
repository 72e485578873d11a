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

// by itself an animated view drops its classes without a word
cssInterop(Animated.View, { className: 'style' })

setCoreComponentsLoader(() => import('./mainChunk'))

type BrandShellProps = {
  config: AppConfig
  brandRegistry: BrandRegistry
  /** those on offer */
  venues: VenueDescriptor[]
  /** where the guest is */
  selected?: VenueDescriptor | null
}

/**
 * Everything below wears the brand of the venue that the guest is in; an app with one venue is always in it. It needs no store: a new
 * guest is welcomed before there is one.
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
