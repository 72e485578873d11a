import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const profileFabColours = {
  default: { circleBackground: 'highlight', icon: '#FFFFFF', iconScrolled: '#FFFFFF' },
} satisfies ComponentColourTable

export const profileFabVariants = createVariants({
  base: 'h-11 w-11 items-center justify-center',
  iconContainer: 'h-10 w-10 items-center justify-center rounded-full',
  circleBackground: 'absolute inset-0 rounded-full',
})
