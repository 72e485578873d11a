type Told<Scrolled> = { onGlide?: () => void; onRest: (event: Scrolled) => void }

type Heard<Scrolled> = {
  onScroll?: (event: Scrolled) => void
  onMomentumScrollBegin?: () => void
  onMomentumScrollEnd?: (event: Scrolled) => void
}

/** Tells when something that scrolls is let go, and when it rests again. Phones say both. */
export const useScrollEnd = <Scrolled>({ onGlide, onRest }: Told<Scrolled>): Heard<Scrolled> => ({
  onMomentumScrollBegin: onGlide,
  onMomentumScrollEnd: onRest,
})
