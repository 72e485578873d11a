import { useOnFocus } from '@core/ui/useOnFocus'
import { type ReactElement, useEffectEvent, useState } from 'react'

/** After this time on the screen, the guest may be about to press a card, so cards no longer move. */
const settleDelayMs = 500

/**
 * Keeps cards in place while the guest reads them: new ones are added below. Only the first card, the hero, may be replaced. The given
 * order applies again when the guest returns to the screen. After `resetOrder`, cards may move until the guest has left and returned.
 */
export function useStableOrder(cards: ReactElement[]) {
  const [lockedKeys, setLockedKeys] = useState<ReactElement['key'][]>()
  const lockOrder = useEffectEvent(() => setLockedKeys(cards.map(({ key }) => key)))
  const resetOrder = () => setLockedKeys(undefined)

  useOnFocus(() => {
    const timer = setTimeout(() => lockOrder(), settleDelayMs)
    return () => {
      clearTimeout(timer)
      setLockedKeys(undefined)
    }
  })

  const positionOf = ({ key }: ReactElement) => (lockedKeys?.includes(key) ? lockedKeys.indexOf(key) : Number.MAX_VALUE)
  const [top, ...others] = cards
  return { cards: top && lockedKeys ? [top, ...others.sort((one, other) => positionOf(one) - positionOf(other))] : cards, resetOrder }
}
