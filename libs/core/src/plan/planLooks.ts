import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const planScreenColours = {
  default: {
    screenBackground: 'canvas',
    headerText: 'textPrimary',
    clearButtonBorder: 'textPrimary',
    segmentBackground: 'G5',
    segmentActiveBackground: 'primary',
    dragPlaceholderBackground: 'secondary',
  },
} satisfies ComponentColourTable

export const planScreenVariants = createVariants({
  base: 'flex-1',
  headerDetailsRow: 'min-h-11 flex-row items-center justify-between px-4',
  clearButton: 'min-h-11 justify-center rounded-full border px-5',
  segmentContainer: 'mx-4 my-3 flex-row rounded-xl border border-black/5 p-1',
  segmentButton: 'min-h-11 flex-1 items-center justify-center rounded-lg px-2',
  dragPlaceholder: 'rounded-xl',
})

export const loadingPlanColours = { default: { loadingSpinner: 'highlight' } } satisfies ComponentColourTable

export const emptyPlanColours = {
  default: {
    emptyStateIconBackground: 'highlight',
    emptyStateIcon: 'G6',
    startBrowseButtonBackground: 'link',
    startBrowseButtonTextColour: 'canvas',
  },
} satisfies ComponentColourTable

export const emptyPlanVariants = createVariants({
  base: 'flex-1',
  stateContentContainer: 'grow items-center justify-center gap-2 px-4',
  emptyIconContainer: 'mb-4 h-20 w-20 items-center justify-center rounded-full',
  emptySubtitleWrapper: 'max-w-[300px]',
  startBrowseButton: 'mt-4 min-h-12 w-full items-center justify-center rounded-xl px-6',
})

export const planItemCardColours = {
  default: {
    cardBackground: 'G5',
    cardShadow: 'secondary',
    completedCardBorder: 'success',
    scheduleRailBackground: 'G5',
    scheduleRailBackgroundDragging: 'G4',
    scheduleRailBorder: 'G4',
    scheduleAnytimeIcon: 'secondary',
    dragHandleIcon: 'secondary',
    thumbnailBorder: 'G4',
    thumbnailPlaceholderBackground: 'G5',
    thumbnailIcon: 'link',
    completeButtonBackground: 'success',
    incompleteButtonBackground: 'canvas',
    completeButtonBorder: 'success',
    incompleteButtonBorder: 'primary',
    completeCheckIcon: 'canvas',
    incompleteCheckIcon: 'primary',
    removeBorder: 'G4',
    removeIcon: 'secondary',
    categoryText: 'textPrimary',
  },
} satisfies ComponentColourTable

/** The height of a plan card, and the gap below it. */
export const planCardHeight = (fontScale: number) => 20 + 60 * fontScale
export const planCardGap = 12

export const planItemCardVariants = createVariants({
  base: 'overflow-hidden rounded-xl',
  row: 'flex-1 flex-row items-center',
  scheduleRail: 'h-full items-center justify-center border-r',
  scheduleRailContent: 'items-center',
  dragHandle: 'mt-1',
  itemImage: 'ml-2 h-16 w-16 rounded-[10px] border',
  placeholderImage: 'ml-2 h-16 w-16 items-center justify-center rounded-[10px] border',
  content: 'flex-1 justify-center px-2.5',
  actions: 'items-center gap-1 pr-2',
  completeButton: 'h-9 w-9 items-center justify-center rounded-full border-2',
  removeButton: 'h-5 w-5 items-center justify-center rounded-full border',
})

export const planItemBrowserColours = {
  default: {
    browseTabActiveBackground: 'canvas',
    browseTabInactiveBackground: 'canvas',
    browseTabActiveBorder: 'primary',
    browseTabInactiveBorder: 'G4',
    browseTabActiveLabel: 'primary',
    browseTabInactiveLabel: 'textSecondary',
    categoryChipActiveBackground: 'G4',
    categoryChipInactiveBackground: 'canvas',
    categoryChipActiveLabel: 'primary',
    categoryChipInactiveLabel: 'textPrimary',
    allCategoriesActiveBackground: 'G4',
    allCategoriesInactiveBackground: 'canvas',
    allCategoriesLabelColour: 'primary',
    allCategoriesLabelColourUnselected: 'textPrimary',
    itemCardBackground: 'canvas',
    itemCardShadow: 'secondary',
    itemFallbackBackground: 'G5',
    itemIcon: 'link',
    categoryText: 'textPrimary',
  },
} satisfies ComponentColourTable

export const planItemBrowserVariants = createVariants({
  base: 'flex-1',
  browseTabsRow: 'flex-row',
  browseTabButton: 'min-h-11 flex-1 items-center justify-center border-b-2',
  categoryScroll: 'shrink-0 grow-0',
  categoryChip: 'min-h-11 justify-center rounded-full border border-black/10 px-4',
  itemCard: 'mb-3 min-h-24 flex-row items-center rounded-2xl',
  itemImage: 'w-24 self-stretch rounded-l-2xl',
  itemFallback: 'w-24 self-stretch items-center justify-center rounded-l-2xl',
  itemContent: 'flex-1 px-3 py-1',
  addButtonContainer: 'pr-3',
  emptyState: 'items-center p-8',
})

export const addToPlanButtonColours = {
  default: {
    addedBackground: 'success',
    defaultBackground: 'canvas',
    addedLabel: 'canvas',
    defaultLabel: 'primary',
    addedBorder: 'success',
    defaultBorder: 'primary',
  },
} satisfies ComponentColourTable

export const addToPlanButtonVariants = createVariants({ base: 'h-11 w-11 items-center justify-center rounded-xl border-2' })
