type ScrollEndCallbacks<ScrollEvent> = { onRelease?: () => void; onScrollEnd: (event: ScrollEvent) => void }

type ScrollHandlers<ScrollEvent> = {
  onScroll?: (event: ScrollEvent) => void
  onMomentumScrollBegin?: () => void
  onMomentumScrollEnd?: (event: ScrollEvent) => void
}

/** Reports when the guest lets go of a scroll view, and when scrolling has stopped. Phones have events for both. */
export const useScrollEnd = <ScrollEvent>({ onRelease, onScrollEnd }: ScrollEndCallbacks<ScrollEvent>): ScrollHandlers<ScrollEvent> => ({
  onMomentumScrollBegin: onRelease,
  onMomentumScrollEnd: onScrollEnd,
})
