type ScrollEndCallbacks<Scrolled> = { onRelease?: () => void; onScrollEnd: (event: Scrolled) => void }

type ScrollHandlers<Scrolled> = {
  onScroll?: (event: Scrolled) => void
  onMomentumScrollBegin?: () => void
  onMomentumScrollEnd?: (event: Scrolled) => void
}

/** Reports when the guest lets go of a scroll view, and when scrolling has stopped. Phones have events for both. */
export const useScrollEnd = <Scrolled>({ onRelease, onScrollEnd }: ScrollEndCallbacks<Scrolled>): ScrollHandlers<Scrolled> => ({
  onMomentumScrollBegin: onRelease,
  onMomentumScrollEnd: onScrollEnd,
})
