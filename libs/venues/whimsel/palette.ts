import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#FF7C3F',
  secondary: '#00275E',
  tertiary: '#00367F',
  link: '#FF4D83',
  highlight: '#FF7C3F',
  textPrimary: '#FFFFFF',
  textSecondary: '#9DA3BE',
  canvas: '#041944',
  error: '#E1193A',
}
