import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#0A596D',
  secondary: '#822E26',
  tertiary: '#187E8C',
  link: '#822E26',
  highlight: '#DC9E32',
  textPrimary: '#001722',
  textSecondary: '#5A5048',
  canvas: '#F9F9F8',
  error: '#DE1B3C',
}
