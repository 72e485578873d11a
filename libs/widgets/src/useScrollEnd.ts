type ScrollEndCallbacks<ScrollEvent> = { onRelease?: () => void; onScrollEnd: (event: ScrollEvent) => void }

type ScrollHandlers<ScrollEvent> = {
  onScroll?: (event: ScrollEvent) => void
  onMomentumScrollBegin?: () => void
  onMomentumScrollEnd?: (event: ScrollEvent) => void
}

/**
 * Calls `onScrollEnd` when scrolling has stopped. Calls `onRelease` when the guest lets go and the view scrolls on. Browsers do not report
 * that: there it is called when scrolling starts.
 */
export const useScrollEnd = <ScrollEvent>({ onRelease, onScrollEnd }: ScrollEndCallbacks<ScrollEvent>): ScrollHandlers<ScrollEvent> => ({
  onMomentumScrollBegin: onRelease,
  onMomentumScrollEnd: onScrollEnd,
})
