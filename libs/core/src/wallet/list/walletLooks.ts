import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const ticketsAndVouchersScreenColours = {
  default: {
    screenBackground: 'canvas',
    tabBarBackground: 'canvas',
    headerIcon: 'link',
    tabIndicatorActive: 'primary',
    tabIndicatorInactive: 'canvas',
    filterBadge: 'primary',
    filterBadgeBorder: 'canvas',
  },
} satisfies ComponentColourTable

export const ticketsAndVouchersScreenVariants = createVariants({ base: 'flex-1' })

export const walletGroupSectionColours = { default: { headerBackground: 'G5', chevron: 'textSecondary' } } satisfies ComponentColourTable

export const walletGroupSectionVariants = createVariants({
  base: 'min-h-11 flex-row items-center gap-2 rounded-xl border border-textPrimary/10 px-4 py-2.5',
  header: 'flex-1 flex-row items-center',
  chevron: '',
})

export const walletMenuColours = { default: { panelBackground: 'tertiary', shadow: 'G0' } } satisfies ComponentColourTable
export const walletMenuVariants = createVariants({ panel: 'absolute right-2.5 w-64 rounded-2xl py-2' })

export const walletMenuRowColours = { default: { icon: 'canvas', iconMuted: 'G3' } } satisfies ComponentColourTable
export const walletMenuRowVariants = createVariants({
  row: 'min-h-11 flex-row items-center justify-between gap-2.5 px-4 py-1.5',
  rowLeft: 'flex-1 flex-row items-center gap-2.5',
  rowText: 'flex-1',
  rowDetail: '',
})

export const walletMenuSectionLabelVariants = createVariants({ base: 'px-4 pb-1 pt-2' })

export const walletMenuSeparatorColours = { default: { separator: 'G2' } } satisfies ComponentColourTable
export const walletMenuSeparatorVariants = createVariants({ base: 'mx-2 my-[5px] h-[0.5px]' })

export const walletParkFilterSheetColours = {
  default: { sheetBackground: 'canvas', handleBar: 'G4', doneButtonBackground: 'highlight' },
} satisfies ComponentColourTable

export const walletParkFilterSheetVariants = createVariants({
  sheet: 'gap-4 px-4 pt-2',
  handle: '',
  handleBar: '',
  chipScroll: 'max-h-[200px]',
  chipRow: 'flex-row flex-wrap gap-2',
  emptyText: '',
  doneButton: 'min-h-12 items-center justify-center rounded-xl',
})

export const walletParkFilterChipColours = {
  default: { activeBackground: 'primary', inactiveBackground: 'G5' },
} satisfies ComponentColourTable

export const walletParkFilterChipVariants = createVariants({
  chip: 'min-h-11 justify-center rounded-full border border-textPrimary/10 px-4',
})
