import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'
import { menuRowSlots } from './menuRow'

export const venueRowColours = {
  default: { rowBackground: 'primary', thumbnailBackground: 'primary', selectedRing: 'secondary' },
} satisfies ComponentColourTable

export const venueRowVariants = createVariants({ ...menuRowSlots, nameRow: 'flex-row flex-wrap items-center gap-x-2 gap-y-1' })
