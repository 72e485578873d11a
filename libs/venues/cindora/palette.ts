import type { BaseColourPalette } from '@core/index'

export const palette: BaseColourPalette = {
  primary: '#052C77',
  secondary: '#FFC202',
  tertiary: '#052C77',
  link: '#FFC202',
  highlight: '#2F5CCC',
  textPrimary: '#052C77',
  textSecondary: '#474747',
  canvas: '#FFFFFF',
  error: '#851024',
}
