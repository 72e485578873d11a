import type { ComponentColourTable } from '@core/brand/colours'

export const carFinderColours = {
  default: { iconBackground: 'secondary', icon: 'primary', barBackground: 'primary' },
} satisfies ComponentColourTable
