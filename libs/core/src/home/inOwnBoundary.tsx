import { useAppStore } from '@core/state/store/store'
import { Boundary } from '@core/ui/Boundary'
import { type ReactElement, useEffect, useEffectEvent } from 'react'

/** A card of the home column that cannot be drawn is left out. */
export const inOwnBoundary = (card: ReactElement, collection: string) => (
  <Boundary key={card.key} context="home_card_failed" place={collection} instead={(again) => <LeftOut tryAgain={again} />}>
    {card}
  </Boundary>
)

/** In ms. Content arrives in many steps: the card is drawn again after the last of them. */
const rest = 1000

/** Has the card drawn again whenever the store has changed: the record that it failed on may have been replaced. */
function LeftOut({ tryAgain }: { tryAgain: () => void }) {
  const { getState, subscribe } = useAppStore()
  const drawAgain = useEffectEvent(tryAgain)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    let known = getState()
    const end = subscribe(() => {
      if (getState() === known) return
      known = getState()
      clearTimeout(timer)
      timer = setTimeout(() => drawAgain(), rest)
    })
    return () => {
      end()
      clearTimeout(timer)
    }
  }, [getState, subscribe])
  return null
}
