import { useAppStore } from '@core/state/store/store'
import { ErrorBoundary } from '@core/ui/ErrorBoundary'
import { type ReactElement, useEffect, useEffectEvent } from 'react'

/** A card of the home column that cannot be drawn is left out. */
export const withErrorBoundary = (card: ReactElement, collection: string) => (
  <ErrorBoundary key={card.key} context="home_card_failed" place={collection} fallback={(retry) => <LeftOut tryAgain={retry} />}>
    {card}
  </ErrorBoundary>
)

/** In ms. Content arrives in many steps: the card is drawn again after the last of them. */
const retryDelayMs = 1000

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
      timer = setTimeout(() => drawAgain(), retryDelayMs)
    })
    return () => {
      end()
      clearTimeout(timer)
    }
  }, [getState, subscribe])
  return null
}
