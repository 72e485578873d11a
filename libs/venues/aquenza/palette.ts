import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#1A49BB',
  secondary: '#FF366C',
  tertiary: '#0099FE',
  link: '#1A49BB',
  highlight: '#0099FE',
  textPrimary: '#001722',
  textSecondary: '#6B718B',
  canvas: '#F5F5F7',
  error: '#DE1B3C',
}
