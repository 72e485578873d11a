import type { BaseColourPalette } from '@core/index'

export const zanoBaseColours: BaseColourPalette = {
  primary: '#001722',
  secondary: '#FFC202',
  tertiary: '#001722',
  link: '#F0B429',
  highlight: '#FFD280',
  textPrimary: '#000000',
  textSecondary: '#45505D',
  canvas: '#FFFFFF',
  error: '#E50000',
}
