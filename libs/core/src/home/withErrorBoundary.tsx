import { useAppStore } from '@core/state/store/store'
import { ErrorBoundary } from '@core/ui/ErrorBoundary'
import { type ReactElement, useEffect, useEffectEvent } from 'react'

/** Leaves out a home card that fails to render. */
export const withErrorBoundary = (card: ReactElement, collection: string) => (
  <ErrorBoundary key={card.key} context="home_card_failed" place={collection} fallback={(retry) => <RetryOnChange tryAgain={retry} />}>
    {card}
  </ErrorBoundary>
)

/** Content arrives in many store updates: the retry waits until none has followed for this long. */
const retryDelayMs = 1000

/** Renders the card again after the store has changed: the record that made it fail may have been replaced. */
function RetryOnChange({ tryAgain }: { tryAgain: () => void }) {
  const { getState, subscribe } = useAppStore()
  const onRetry = useEffectEvent(tryAgain)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    let lastState = getState()
    const unsubscribe = subscribe(() => {
      if (getState() === lastState) return
      lastState = getState()
      clearTimeout(timer)
      timer = setTimeout(() => onRetry(), retryDelayMs)
    })
    return () => {
      unsubscribe()
      clearTimeout(timer)
    }
  }, [getState, subscribe])
  return null
}
