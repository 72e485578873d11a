import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const avatarSelectColours = {
  // the ring around the selected avatar
  default: { accent: 'highlight' },
} satisfies ComponentColourTable

export const avatarSelectVariants = createVariants({
  container: 'flex-1',
  row: 'flex-row mb-2',
  item: 'flex-1 items-center p-2',
  ring: 'rounded-full border-4 p-0.5',
})
