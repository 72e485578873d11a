import type { AppConfig } from '@core/state/store/app'
import { readPersistedField } from '@core/state/store/persistedField'
import type { FirstPress, FirstStepState } from '@core/welcome/firstStepContext'
import { stepOrder } from '@core/welcome/stepOrder'
import { useLayoutEffect, useState } from 'react'

/** Whether this guest has yet to be welcomed, which the stored state tells without the store. Nothing until it has. */
export function useFirstStepState(config: AppConfig): FirstStepState | undefined {
  const [isShown, setShown] = useState<boolean>()
  const [pressed, press] = useState<FirstPress>()
  const isOffer = stepOrder(config)[0] === 'accountAccess'

  // not an effect: nothing has to be painted before
  useLayoutEffect(() => {
    readPersistedField<boolean>('permissions', 'hasOnboarded').then((hasOnboarded) => setShown(isOffer && !hasOnboarded))
  }, [isOffer])

  if (isShown === undefined) return undefined
  return { isShown, pressed, press, stay: () => press(undefined), leave: () => setShown(false) }
}
