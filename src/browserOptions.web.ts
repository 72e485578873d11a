import type { BrowserOptions } from '@core/index'
import interRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import interMedium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'
import interBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'
import thin from '@expo-google-fonts/sora/100Thin/Sora_100Thin.ttf'
import extraLight from '@expo-google-fonts/sora/200ExtraLight/Sora_200ExtraLight.ttf'
import light from '@expo-google-fonts/sora/300Light/Sora_300Light.ttf'
import regular from '@expo-google-fonts/sora/400Regular/Sora_400Regular.ttf'
import medium from '@expo-google-fonts/sora/500Medium/Sora_500Medium.ttf'
import semiBold from '@expo-google-fonts/sora/600SemiBold/Sora_600SemiBold.ttf'
import bold from '@expo-google-fonts/sora/700Bold/Sora_700Bold.ttf'
import extraBold from '@expo-google-fonts/sora/800ExtraBold/Sora_800ExtraBold.ttf'
import desktopBackground from '../art/app/desk.svg'

const sora = {
  'Sora-Thin': thin,
  'Sora-ExtraLight': extraLight,
  'Sora-Light': light,
  'Sora-Regular': regular,
  'Sora-Medium': medium,
  'Sora-SemiBold': semiBold,
  'Sora-Bold': bold,
  'Sora-ExtraBold': extraBold,
}
const inter = { 'Inter-Regular': interRegular, 'Inter-Medium': interMedium, 'Inter-Bold': interBold }

export const browserOptions: BrowserOptions | undefined = {
  fonts: {
    families: [
      { name: 'Sora', files: sora, ascent: 97, descent: 29 },
      // for webcams
      { name: 'Inter', files: inter, ascent: 97, descent: 24 },
    ],
    fallbacks: [
      {
        names: ['Roboto', 'Roboto-Regular'],
        widths: {
          'Sora-Thin': 110.7,
          'Sora-ExtraLight': 111.7,
          'Sora-Light': 112.7,
          'Sora-Regular': 113.8,
          'Sora-Medium': 114.6,
          'Inter-Regular': 107.2,
          'Inter-Medium': 108.3,
        },
      },
      {
        names: ['Roboto Bold', 'Roboto-Bold', 'Roboto'],
        widths: { 'Sora-SemiBold': 113.6, 'Sora-Bold': 114.4, 'Sora-ExtraBold': 115.1, 'Inter-Bold': 108.9 },
      },
      {
        names: ['Arial', 'ArialMT', 'Liberation Sans'],
        widths: {
          'Sora-Thin': 110.1,
          'Sora-ExtraLight': 111.1,
          'Sora-Light': 112.1,
          'Sora-Regular': 113.2,
          'Sora-Medium': 114,
          'Inter-Regular': 106.6,
          'Inter-Medium': 107.7,
        },
      },
      {
        names: ['Arial Bold', 'Arial-BoldMT', 'Liberation Sans Bold'],
        widths: { 'Sora-SemiBold': 106.7, 'Sora-Bold': 107.4, 'Sora-ExtraBold': 108.1, 'Inter-Bold': 102.3 },
      },
    ],
    preloaded: ['Sora-Regular', 'Sora-Medium', 'Sora-SemiBold', 'Sora-Bold', 'Sora-ExtraBold'],
  },
  desktopFrame: { image: desktopBackground.uri, colour: '#04202f', appColour: '#001722' },
}
