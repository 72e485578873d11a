import { useAppStore } from '@core/state/store/store'
import { Boundary } from '@core/ui/Boundary'
import { type ReactElement, useEffect, useEffectEvent } from 'react'

/** A card of the home column that cannot be drawn is left out. */
export const inOwnBoundary = (card: ReactElement, collection: string) => (
  <Boundary key={card.key} context="home_card_failed" place={collection} instead={(again) => <LeftOut onNews={again} />}>
    {card}
  </Boundary>
)

/** In ms. Content arrives in many steps. */
const rest = 1000

/** What the card failed by may have been replaced by then. */
function LeftOut({ onNews }: { onNews: () => void }) {
  const { getState, subscribe } = useAppStore()
  const tellOfNews = useEffectEvent(onNews)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    let known = getState()
    const end = subscribe(() => {
      if (getState() === known) return
      known = getState()
      clearTimeout(timer)
      timer = setTimeout(() => tellOfNews(), rest)
    })
    return () => {
      end()
      clearTimeout(timer)
    }
  }, [getState, subscribe])
  return null
}
