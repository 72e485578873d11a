import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const storeCardColours = { default: { contentBackground: 'canvas', defaultText: 'textPrimary' } } satisfies ComponentColourTable

export const storeCardVariants = createVariants({
  base: 'flex-1 rounded-2xl',
  touchable: 'flex-1 overflow-hidden rounded-2xl',
  image: 'h-[132px] w-full',
  content: 'min-h-[90px] flex-1 gap-1 p-3',
})
