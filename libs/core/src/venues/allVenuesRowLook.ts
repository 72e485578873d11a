import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'
import { menuRowSlots } from './menuRow'

export const allVenuesRowColours = {
  default: {
    allVenuesBg: 'canvas',
    allVenuesText: 'textPrimary',
    allVenuesAccent: 'secondary',
    hairline: 'G5',
    thumbnailBackground: 'canvas',
    selectedRing: 'secondary',
  },
} satisfies ComponentColourTable

export const allVenuesRowVariants = createVariants({ ...menuRowSlots, accentBar: 'absolute inset-y-0 left-0 w-1' })
