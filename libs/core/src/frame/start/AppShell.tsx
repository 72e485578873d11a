import { ZuConfigProvider } from '@core/brand/appConfig'
import { type BrandRegistry, useActiveBrand, ZuBrandProvider, ZuBrandRegistryProvider } from '@core/brand/brand'
import { ZuCoreComponentsProvider } from '@core/brand/components'
import { findCoreComponents } from '@core/brand/coreComponents'
import { ZuBaseColourPalettesProvider } from '@core/brand/palettes'
import { ZuTailwindThemeProvider } from '@core/brand/styleVariables'
import { TranslationProvider } from '@core/brand/texts'
import { ZuThemeProvider } from '@core/brand/theme'
import type { AppConfig } from '@core/state/store/app'
import { cssInterop } from 'nativewind'
import type { PropsWithChildren } from 'react'
import { Animated } from 'react-native'

// by itself an animated view drops its classes without a word
cssInterop(Animated.View, { className: 'style' })

findCoreComponents(() => import('./laterComponents'))

/** Everything below wears the brand of the venue that the guest is in, and changes with it. */
export function AppShell({ config, brandRegistry, children }: PropsWithChildren<{ config: AppConfig; brandRegistry: BrandRegistry }>) {
  const brand = useActiveBrand(brandRegistry)
  return (
    <ZuConfigProvider config={config}>
      <ZuThemeProvider>
        <ZuBrandRegistryProvider registry={brandRegistry}>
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
