import { isApplinkUrl } from '@core/ui/ways/applinkUrl'
import { useHandleDeepLink } from '@core/ui/ways/useHandleDeepLink'
import { onLink } from '@device/links'
import { useEffect, useEffectEvent, useState } from 'react'
import { openOwnAddress } from './ownAddresses'

/** For the life of the process: a root that is built anew hears again of the link that started the app. */
let lastAccepted: string | undefined

/** Follows the links that come from outside. One that is too early waits for the screens; a newer one takes its place. */
export function useDeepLinkNavigation(isEnabled: boolean) {
  const handle = useHandleDeepLink()
  const [waiting, setWaiting] = useState<string>()

  const take = useEffectEvent((address: string) => {
    if (isApplinkUrl(address)) {
      if (address === lastAccepted) return
      lastAccepted = address
    }
    if (!isEnabled) setWaiting(address)
    else if (isApplinkUrl(address)) handle(address)
    else openOwnAddress(address)
  })
  useEffect(() => onLink((address) => take(address)), [])

  useEffect(() => {
    if (!isEnabled || !waiting) return
    setWaiting(undefined)
    if (isApplinkUrl(waiting)) handle(waiting)
    else openOwnAddress(waiting, { startedApp: true })
  }, [isEnabled, waiting, handle])
}
