import { useOnFocus } from '@core/ui/useOnFocus'
import { type ReactElement, useEffectEvent, useState } from 'react'

/** After this time on the screen, the guest may be about to press a card, so cards no longer move. */
const settleDelayMs = 500

/**
 * Keeps cards in place while the guest reads them: new ones are added below. Only the first card, the hero, may be replaced. The given
 * order applies again when the guest returns to the screen, or after `letMove`.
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
