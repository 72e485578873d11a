import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#4e4d47',
  secondary: '#AA7034',
  tertiary: '#8A8E67',
  link: '#AA7034',
  highlight: '#FFB401',
  textPrimary: '#4E4D47',
  textSecondary: '#8A8E67',
  canvas: '#F3F0E9',
  error: '#DE1B3C',
}
