import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

/** The root element of every card, front and back. It fills the flip container, which has a maximum height. */
const cardSurface = 'w-full max-w-[327px] flex-1 self-center overflow-hidden rounded-[20px]'
/** The main button on cards of the virtual queue. */
const mainButton = 'mt-5 min-h-12 items-center justify-center self-stretch rounded-xl'
const frontClasses = {
  base: `${cardSurface} p-4`,
  top: 'items-center',
  divider: 'my-6 h-px justify-center',
  // the border keeps the line visible where its colour equals that of the card
  dividerLine: 'mx-1 h-px border-t border-black/10',
}

export const entitlementCardFrontColours = {
  default: {
    cardBackground: 'canvas',
    // the code's colours apply to QR codes only: barcodes are always black on white
    codeForeground: 'G0',
    codeBackground: 'canvas',
    divider: 'G5',
    passPillBackground: 'secondary',
    passPillText: 'G0',
  },
} satisfies ComponentColourTable

/** Says "Pass 1 of 3" if the guest has several equal passes. */
const passPill = 'self-center rounded-full px-3 py-1'

export const entitlementCardFrontVariants = createVariants({
  ...frontClasses,
  codeWrap: 'mt-5 self-stretch',
  orderId: 'mt-5',
  dividerWithPill: 'my-6 h-6 justify-center',
  dividerWithPhoto: 'mb-6 mt-12 h-6 justify-center',
  passPill,
  passPillAboveName: `${passPill} mb-2`,
  bottom: 'flex-1',
  bottomContent: 'items-center',
  bottomContentWithPhoto: 'items-center pt-6',
  labelGrid: 'mt-5 gap-2 self-stretch',
  labelBox: 'items-center rounded-xl bg-g6 px-3 py-2',
})

export const entitlementCardSeatLabelVariants = createVariants({
  base: 'w-full',
  parts: 'mt-2 flex-row flex-wrap justify-center gap-x-4 gap-y-2',
  part: 'min-w-16 items-center',
})

export const entitlementCardBackColours = { default: { cardBackground: 'canvas' } } satisfies ComponentColourTable

export const entitlementCardBackVariants = createVariants({
  base: cardSurface,
  scroll: 'flex-1',
  content: 'gap-5 p-5',
  guestField: '',
  grid: 'flex-row flex-wrap gap-y-4',
  gridItem: 'w-1/2 pr-2',
  section: 'gap-1',
})

export const entitlementCardPhotoColours = {
  default: { cardBackground: 'canvas', placeholderBackground: 'link', placeholderIcon: 'canvas', avatarBorder: 'G5' },
} satisfies ComponentColourTable

const avatar = 'h-24 w-24 items-center justify-center overflow-hidden rounded-full'

export const entitlementCardPhotoVariants = createVariants({
  imageWrap: 'absolute inset-x-0 -top-9 z-10 items-center',
  avatar,
  avatarBordered: `${avatar} border-2`,
  avatarImage: '',
  avatarSpinner: 'absolute inset-0 items-center justify-center',
})

export const entitlementFlipCardVariants = createVariants({
  page: 'flex-1 items-center p-4',
  flipContainer: 'w-full max-h-[540px] flex-1',
  flipFace: 'flex-1',
})

export const entitlementFlipToggleColours = { default: { icon: 'canvas' } } satisfies ComponentColourTable
export const entitlementFlipToggleVariants = createVariants({ button: '' })

export const entitlementLanePagerColours = { default: { pageBackground: 'primary', dot: 'canvas' } } satisfies ComponentColourTable

export const entitlementLanePagerVariants = createVariants({
  lane: 'items-center',
  backgroundImage: 'absolute inset-0',
  pagerArea: 'w-full flex-1',
  footer: 'w-full items-center overflow-hidden',
  logoWrap: 'mb-6 items-center',
  logo: 'h-[120px] w-60',
  dots: 'mb-6 flex-row justify-center',
  dot: 'mx-1 h-2 w-2 rounded-full',
})

/** For vouchers too, not only for passes of the virtual queue. */
export const mirvEntitlementCardFrontColours = { default: { cardBackground: 'canvas', divider: 'G5' } } satisfies ComponentColourTable

export const mirvEntitlementCardFrontVariants = createVariants({
  ...frontClasses,
  imageWrap: 'mt-5 items-center',
  image: 'h-32 w-32',
  primaryButton: mainButton,
  bottom: 'flex-1',
})

export const mirvOneshotCardFrontColours = {
  default: { cardBackground: 'canvas', puckBackground: 'success', statePill: 'G5', statePillText: 'textPrimary', divider: 'G5' },
} satisfies ComponentColourTable

const puck = 'mt-5 h-[120px] w-[120px] items-center justify-center rounded-full'

export const mirvOneshotCardFrontVariants = createVariants({
  ...frontClasses,
  puck,
  statePill: 'mt-4 rounded-full px-3 py-1',
  primaryButton: mainButton,
  details: 'gap-4',
})

export const mirvSessionCardFrontColours = {
  default: { cardBackground: 'canvas', puckBackground: 'secondary', divider: 'G5' },
} satisfies ComponentColourTable

export const mirvSessionCardFrontVariants = createVariants({ ...frontClasses, puck, primaryButton: mainButton, details: 'gap-4' })
