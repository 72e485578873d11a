import { ZuBrandProvider } from '@core/brand/brand'
import { baseRoles, useZuActivePalette, ZuBaseColourPalettesProvider } from '@core/brand/palettes'
import { ZuTailwindThemeProvider } from '@core/brand/styleVariables'
import { TranslationProvider } from '@core/brand/texts'
import * as typeScale from '@core/brand/typeScale'
import { registerRootComponent } from 'expo'
import { ScrollView, Text, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { addFontFaces } from '../../src/fontFaces'
import { brands } from './brands'
import { Layers } from './Layers'
import { Pieces } from './Pieces'
import { Section } from './Section'
import { States } from './States'
import { TextStyles } from './TextStyles'

const TypeScale = () => (
  <Section title="Type">
    {Object.entries(typeScale).map(([step, classes], index) => (
      <Text key={step} className={`${classes} ${index % 2 ? 'text-textSecondary' : 'text-textPrimary'}`}>
        {step} 12:40
      </Text>
    ))}
  </Section>
)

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

/** Every text style, every role of the palette and every shared piece, in the brand that the address names. */
function Gallery() {
  const brand = brands[window.location.hash.slice(1) as keyof typeof brands]
  return (
    <SafeAreaProvider>
      <ZuBrandProvider brand={brand}>
        <ZuBaseColourPalettesProvider custom={brand.baseColours}>
          <ZuTailwindThemeProvider>
            <TranslationProvider resolveText={brand.resolveText}>
              <View className="flex-1 bg-canvas">
                <ScrollView contentContainerStyle={{ gap: 32, padding: 16 }}>
                  <Pieces />
                  <States />
                  <TypeScale />
                  <Palette />
                  <TextStyles />
                </ScrollView>
                <Layers />
              </View>
            </TranslationProvider>
          </ZuTailwindThemeProvider>
        </ZuBaseColourPalettesProvider>
      </ZuBrandProvider>
    </SafeAreaProvider>
  )
}

addFontFaces()
registerRootComponent(Gallery)
