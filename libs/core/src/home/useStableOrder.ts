import { useOnFocus } from '@core/ui/useOnFocus'
import { type ReactElement, useEffectEvent, useState } from 'react'

/** In ms: time to see where a card stands, and to aim at it. */
const settleDelayMs = 500

/**
 * Cards that a guest has begun to read keep their places when others come in: these go below. Only the one at the top, a picture, may
 * give way to another. All stand in their own order again when the guest comes back, or once he asks for it.
 */
export function useStableOrder(cards: ReactElement[]) {
  const [places, setPlaces] = useState<ReactElement['key'][]>()
  const keepPlaces = useEffectEvent(() => setPlaces(cards.map(({ key }) => key)))
  const letMove = () => setPlaces(undefined)

  useOnFocus(() => {
    const aimed = setTimeout(() => keepPlaces(), settleDelayMs)
    return () => {
      clearTimeout(aimed)
      setPlaces(undefined)
    }
  })

  const placeOf = ({ key }: ReactElement) => (places?.includes(key) ? places.indexOf(key) : Number.MAX_VALUE)
  const [top, ...others] = cards
  return { cards: top && places ? [top, ...others.sort((one, other) => placeOf(one) - placeOf(other))] : cards, letMove }
}
