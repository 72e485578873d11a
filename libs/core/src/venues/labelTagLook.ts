import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const labelTagColours = {
  default: { border: 'rgba(255,255,255,0.8)', text: '#FFFFFF' },
} satisfies ComponentColourTable

export const labelTagVariants = createVariants({ container: 'rounded-[999px] border bg-black/20 px-[8px] py-[5px]' })
