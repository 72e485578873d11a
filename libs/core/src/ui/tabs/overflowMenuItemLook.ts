import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const overflowMenuItemColours = {
  default: {
    activeBackground: 'highlight',
    inactiveBackground: 'primary',
    activeIcon: 'textPrimary',
    inactiveIcon: 'canvas',
  },
} satisfies ComponentColourTable

export const overflowMenuItemVariants = createVariants({
  base: 'flex-row w-full h-16 p-4 rounded-lg items-center',
  iconContainer: 'p-2',
})
