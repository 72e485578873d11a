import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const venueSwitcherColours = {
  default: { chevronColour: 'secondary', labelSurface: 'primary', cardBackground: 'canvas', titleColour: 'textPrimary', hairline: 'G5' },
} satisfies ComponentColourTable

export const venueSwitcherVariants = createVariants({
  root: 'w-full',
  headerGradient: 'absolute inset-x-0 top-0',
  content: 'flex-row',
  // the name stands in the middle; in a narrow window it gives way to the signs at the right edge, which need 104 and the label's ground 16
  before: 'min-w-8 shrink grow basis-[124px]',
  after: 'grow basis-[124px]',
  // a target of 44 around a line of 24
  trigger: '-my-1.5 max-w-[50%] flex-row items-center gap-1 py-2.5',
  // as high as the discs beside it, and in one line with them
  labelSurface: 'absolute -inset-x-4 top-1 bottom-0 rounded-full',
  backdrop: 'absolute inset-0',
  overlayContent: 'flex-1 items-center justify-center px-4',
  card: 'overflow-hidden rounded-[22px]',
  cardHeader: 'items-center justify-center border-b px-4',
  list: 'gap-2 px-4 py-5',
  closeButton: 'absolute right-5 h-11 w-11 items-center justify-center rounded-full border border-white/40 bg-white/[0.18]',
})
