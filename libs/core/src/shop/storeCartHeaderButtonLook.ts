import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const storeCartHeaderButtonColours = { default: { icon: 'primary', badgeText: 'canvas' } } satisfies ComponentColourTable

export const storeCartHeaderButtonVariants = createVariants({
  base: 'mr-1.5 h-11 w-11 items-center justify-center',
  iconContainer: 'h-10 w-10 items-center justify-center',
  badge: 'absolute -top-0.5 -right-0.5 h-[18px] min-w-[18px] items-center justify-center rounded-full px-1',
  badgeText: 'font-bold text-[10px] leading-[14px]',
})
