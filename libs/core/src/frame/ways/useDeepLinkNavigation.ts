import { isApplinkUrl } from '@core/ui/ways/applinkUrl'
import { parseDeepLink } from '@core/ui/ways/deepLinks'
import { useHandleDeepLink } from '@core/ui/ways/useHandleDeepLink'
import { onLink } from '@device/links'
import { useEffect, useEffectEvent, useState } from 'react'
import { openOwnAddress } from './ownAddresses'

/** The last link that came before the screens did. A phone that starts the app with one may hand it over a second time. */
let early = { address: '', at: 0 }
/** In ms. The same link after that is a new one: the guest has followed it again. */
const repeatedWithin = 30_000

/** A claim asks the platform at once. Other links show what the phone has, and what they load comes later. */
const needsPlatform = (address: string) => isApplinkUrl(address) && parseDeepLink(address).type === 'Claim'

/** Follows the links that come from outside. One that is too early waits; a newer one takes its place. */
export function useDeepLinkNavigation({ canShow, canLoad }: { canShow: boolean; canLoad: boolean }) {
  const handle = useHandleDeepLink()
  const [waiting, setWaiting] = useState<string>()
  const canFollow = (address: string) => canShow && (canLoad || !needsPlatform(address))

  const take = useEffectEvent((address: string) => {
    if (address === early.address && Date.now() - early.at < repeatedWithin) return
    if (!canFollow(address)) {
      early = { address, at: Date.now() }
      setWaiting(address)
    } else if (isApplinkUrl(address)) handle(address)
    else openOwnAddress(address)
  })
  useEffect(() => onLink((address) => take(address)), [])

  const next = waiting && canFollow(waiting) ? waiting : undefined
  useEffect(() => {
    if (!next) return
    setWaiting(undefined)
    if (isApplinkUrl(next)) handle(next)
    else openOwnAddress(next, { startedApp: true })
  }, [next, handle])
}
