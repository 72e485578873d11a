import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

/** A ticket with a notch on each side, and the edges of other tickets (`ghost`) below it. */
export const ticketSlots = {
  base: '',
  ghost: 'absolute rounded-2xl',
  notchLeft: 'absolute -left-2.5 top-1/2 -mt-2.5 h-5 w-5 rounded-full',
  notchRight: 'absolute -right-2.5 top-1/2 -mt-2.5 h-5 w-5 rounded-full',
  card: 'min-h-[120px] overflow-hidden rounded-2xl',
  cardInner: 'grow flex-row',
  content: 'flex-1 justify-between py-4 pl-6 pr-2',
}
const badge = 'flex-row items-center self-start rounded-full px-2.5 py-0.5'

export const ticketCardColours = {
  default: { cardBackground: 'primary', notch: 'canvas', scrim: 'G0', stackBadgeBackground: 'G0' },
} satisfies ComponentColourTable

export const ticketCardVariants = createVariants({
  ...ticketSlots,
  scrim: 'absolute inset-0',
  validityRow: 'mt-0.5 flex-row gap-1',
  stackBadge: `${badge} mt-1`,
  imageWrap: 'w-[108px] items-center justify-center',
  image: 'h-[92px] w-[92px] rounded-xl',
})

export const mirvOneshotCardColours = {
  default: { cardBackground: 'success', titleText: 'canvas', subtitleText: 'canvas', countBackground: 'G1', notch: 'canvas' },
} satisfies ComponentColourTable

export const mirvOneshotCardVariants = createVariants({
  ...ticketSlots,
  countBadge: badge,
  boltWrap: 'w-[108px] items-center justify-center',
})

export const mirvSessionCardColours = {
  default: { cardBackground: 'secondary', titleText: 'primary', subtitleText: 'primary', notch: 'canvas' },
} satisfies ComponentColourTable

export const mirvSessionCardVariants = createVariants({
  ...ticketSlots,
  logoWrap: 'w-[108px] items-center justify-center',
  subtitleRow: 'flex-row',
})
