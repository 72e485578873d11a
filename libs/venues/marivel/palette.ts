import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#0055A3',
  secondary: '#3594f2',
  tertiary: '#0055A3',
  link: '#0055A3',
  highlight: '#3594f2',
  textPrimary: '#0055A3',
  textSecondary: '#474747',
  canvas: '#F5F5F7',
  error: '#DC2626',
}
