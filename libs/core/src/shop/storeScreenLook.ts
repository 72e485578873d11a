import type { ComponentColourTable } from '@core/brand/colours'

export const StoreScreenColours = {
  default: { screenBackground: 'canvas', categoryTitle: 'primary', filterOverlayBackground: 'transparent', noPackagesText: 'primary' },
} satisfies ComponentColourTable
