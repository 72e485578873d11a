import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#FF0020',
  secondary: '#21212B',
  tertiary: '#3F3F49',
  link: '#FF0020',
  highlight: '#FF0020',
  textPrimary: '#FFFFFF',
  textSecondary: '#8A8A9C',
  canvas: '#020202',
  error: '#E1193A',
}
