/*
 * Renders one page of the app's user interface with fixed data, so that a browser test can look at
 * it. The code at module level runs once: it builds the store, hands over the fonts and the loader
 * of the core components, and then registers the root component. On render, the root turns the
 * URL's hash into a brand and a page, and passes parts of that one brand to nested providers. The
 * pages below take their colours, components and texts from these providers, not from props.
 */
import { ZuBrandProvider, ZuBrandRegistryProvider } from '@core/brand/brand'
import { ZuCoreComponentsProvider } from '@core/brand/components'
import { setCoreComponentsLoader } from '@core/brand/coreComponents'
import { addFontFaces } from '@core/brand/fontFaces'
import { baseRoles, useZuActivePalette, ZuBaseColourPalettesProvider } from '@core/brand/palettes'
import { ZuTailwindThemeProvider } from '@core/brand/styleVariables'
import { TranslationProvider } from '@core/brand/texts'
import * as typeScale from '@core/brand/typeScale'
import venueSelection from '@core/state/content/venueSelection'
import { configureStore } from '@reduxjs/toolkit'
import { registerRootComponent } from 'expo'
import { ScrollView, Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { brandRegistry } from '../../src/brandRegistry'
import { browserOptions } from '../../src/browserOptions'
import { venuePackages } from '../../src/venuePackages'
import { Guide } from './Guide'
import { Layers } from './Layers'
import { Park } from './Park'
import { Section } from './Section'
import { SharedComponents } from './SharedComponents'
import { States } from './States'
import { TextStyles } from './TextStyles'

/**
 * The namespace import makes each export of the type scale a sample, so a new text style appears
 * here without a change. Even indexes use the primary text colour and odd ones the secondary.
 */
const TypeScale = () => (
  <Section title="Type">
    {Object.entries(typeScale).map(([step, classes], index) => (
      <Text key={step} className={`${classes} ${index % 2 ? 'text-textSecondary' : 'text-textPrimary'}`}>
        {step} 12:40
      </Text>
    ))}
  </Section>
)

/**
 * Shows the colours after the brand's own base colours have been applied, so it has to be rendered
 * inside the palette provider.
 */
function Palette() {
  const palette = useZuActivePalette()
  return (
    <Section title="Colours">
      <View className="flex-row flex-wrap gap-2">
        {baseRoles.map((role) => (
          <View key={role} style={{ width: 111 }}>
            <View className="h-11 rounded-xl border border-g3" style={{ backgroundColor: palette[role] }} />
            <Text className={`${typeScale.caption} text-textSecondary`}>{role}</Text>
          </View>
        ))}
      </View>
    </Section>
  )
}

/**
 * The layers stand beside the scroll view, not in it, so their buttons stay in place while the
 * components scroll.
 */
const AllComponents = () => (
  <>
    <ScrollView contentContainerStyle={{ gap: 32, padding: 16 }}>
      <SharedComponents />
      <States />
      <TypeScale />
      <Palette />
      <TextStyles />
    </ScrollView>
    <Layers />
  </>
)

/**
 * Used twice: as the venues in the store, and to tell whether a name in the hash is a park.
 */
const venues = venuePackages.map(({ venue }) => venue)
/**
 * Holds the venue slice only, with no venue selected. A component that reads another slice of the
 * state needs its reducer added here.
 */
const store = configureStore({
  reducer: { venueSelection: venueSelection.reducer },
  preloadedState: { venueSelection: { selectedVenue: null, availableVenues: venues } },
})

/**
 * The URL's hash selects the page: "marivel/" for the parts of the app that differ between parks, "marivel/guide" for the park guide, and
 * "day/" (the base brand) or "night/" (a dark one) for all shared components, text styles and palette colours.
 */
function Gallery() {
  // "#marivel/guide" gives the name "marivel" and the page "guide"; "#marivel/" gives an empty
  // page, and no hash gives an empty name and an undefined page. The hash is read during render
  // and nothing listens for changes, so another page needs a reload.
  const [name = '', page] = window.location.hash.slice(1).split('/')
  // "night" is a name for this gallery only and borrows the brand "whimsel". Other names, "day"
  // included, go to the registry as they are.
  const brand = brandRegistry.resolveBrand(name === 'night' ? 'whimsel' : name)
  // Compares the name from the hash, not the resolved brand. That keeps "night/" on the shared
  // components although "whimsel/", with the same brand, can show the park page.
  const isPark = venues.some(({ brandId }) => brandId === name)
  // The guide is tested for first, so "night/guide" and "marivel/guide" both show it, whether or
  // not the name is a park.
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <ZuBrandRegistryProvider registry={brandRegistry}>
          <ZuBrandProvider brand={brand}>
            <ZuCoreComponentsProvider components={brand.components}>
              <ZuBaseColourPalettesProvider custom={brand.baseColours}>
                <ZuTailwindThemeProvider>
                  <TranslationProvider resolveText={brand.resolveText}>
                    <View className="flex-1 bg-canvas">
                      {page === 'guide' ? <Guide /> : isPark ? <Park brandId={name} /> : <AllComponents />}
                    </View>
                  </TranslationProvider>
                </ZuTailwindThemeProvider>
              </ZuBaseColourPalettesProvider>
            </ZuCoreComponentsProvider>
          </ZuBrandProvider>
        </ZuBrandRegistryProvider>
      </Provider>
    </SafeAreaProvider>
  )
}

// This and the next call come before the registration, so that both are done when the first render
// starts.
addFontFaces(browserOptions?.fonts)
// The import sits in a function, so the chunk is requested when the loader is called, not when
// this module loads.
setCoreComponentsLoader(() => import('@core/frame/start/mainChunk'))
registerRootComponent(Gallery)
