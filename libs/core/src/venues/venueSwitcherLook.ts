import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const venueSwitcherColours = {
  default: { chevronColour: 'secondary', labelSurface: 'primary', cardBackground: 'canvas', titleColour: 'textPrimary', hairline: 'G5' },
} satisfies ComponentColourTable

export const venueSwitcherVariants = createVariants({
  root: 'w-full',
  headerGradient: 'absolute inset-x-0 top-0',
  content: 'flex-row',
  // the name is centred. 124 leaves room for the buttons at the right edge (104), the padding of the name's background (16) and a gap (4).
  // In a narrow window only the left side shrinks
  before: 'min-w-8 shrink grow basis-[124px]',
  after: 'grow basis-[124px]',
  // a press area of 44 around the arrow, which is 24 high
  trigger: '-my-1.5 max-w-[50%] flex-row items-center gap-1 py-2.5',
  // same height and position as the round buttons next to it
  labelSurface: 'absolute -inset-x-4 top-1 bottom-0 rounded-full',
  backdrop: 'absolute inset-0',
  overlayContent: 'flex-1 items-center justify-center px-4',
  card: 'overflow-hidden rounded-[22px]',
  cardHeader: 'items-center justify-center border-b px-4',
  list: 'gap-2 px-4 py-5',
  closeButton: 'absolute right-5 h-11 w-11 items-center justify-center rounded-full border border-white/40 bg-white/[0.18]',
})
