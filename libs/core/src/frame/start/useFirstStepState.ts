import type { AppConfig } from '@core/state/store/app'
import { readPersistedField } from '@core/state/store/persistedField'
import type { FirstPress, FirstStepState } from '@core/welcome/firstStepContext'
import { stepOrder } from '@core/welcome/stepOrder'
import { useLayoutEffect, useState } from 'react'

/** longer than that, and a guest wants to see that he waits */
const patience = 200

/**
 * Whether this guest has yet to be welcomed, which the stored state tells without the store. Nothing until it has, and until the rest is
 * there for who has been.
 */
export function useFirstStepState(config: AppConfig, loadRest: () => Promise<unknown>): FirstStepState | undefined {
  const [isShown, setShown] = useState<boolean>()
  const [pressed, press] = useState<FirstPress>()
  const isOffer = stepOrder(config)[0] === 'accountAccess'

  // not an effect: nothing has to be painted before
  // biome-ignore lint/correctness/useExhaustiveDependencies: once in the life of the process
  useLayoutEffect(() => {
    readPersistedField<boolean>('permissions', 'hasOnboarded').then(async (hasOnboarded) => {
      const isNew = isOffer && !hasOnboarded
      if (!isNew) await Promise.race([loadRest().catch(() => {}), new Promise((end) => setTimeout(end, patience))])
      setShown(isNew)
    })
  }, [])

  if (isShown === undefined) return undefined
  return { isShown, pressed, press, stay: () => press(undefined), leave: () => setShown(false) }
}
