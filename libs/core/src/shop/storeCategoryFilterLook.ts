import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const storeCategoryFilterColours = {
  default: {
    filterContainerBackground: 'G5',
    activePillBackground: 'canvas',
    activeIcon: 'primary',
    inactiveIcon: 'G1',
    activeLabel: 'primary',
    inactiveLabel: 'G1',
  },
} satisfies ComponentColourTable

export const storeCategoryFilterVariants = createVariants({
  base: 'mx-4 rounded-2xl border border-black/5 p-1',
  content: 'flex-row',
  activePill: 'flex-1 rounded-xl shadow-sm',
  filterButton: 'min-h-14 flex-1 items-center justify-center gap-1 px-1 py-2',
  label: 'text-center font-bold text-[11px] uppercase leading-[14px] tracking-[0.15px]',
})
