import { isApplinkUrl } from '@core/ui/navigation/applinkUrl'
import { parseDeepLink } from '@core/ui/navigation/deepLinks'
import { type HandleDeepLink, useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { appAddress, onLink, removeFromAddress } from '@device/links'
import { useEffect, useEffectEvent, useState } from 'react'
import { Platform } from 'react-native'
import { openAppSchemeUrl } from './appSchemeUrls'

/** The last link that came before the screens did. A phone that starts the app with one may hand it over a second time. */
let early = { address: '', at: 0 }
/** In ms. The same link after that is a new one: the guest has followed it again. */
const repeatWindowMs = 30_000

/** A claim asks the platform at once. Other links show what the phone has, and what they load comes later. */
const isClaim = (address: string) => parseDeepLink(address).type === 'Claim'

/** App links that open as a web page. */
const withoutScreen = ['Unsupported', 'Plotra']

/**
 * In a browser the page's own address is reported as a link, too. On the host of the app links it may be one without a screen. It must not
 * open as a web page: that page is this app, which would open the same address again in the next window, endlessly.
 */
const isThisApp = (address: string) => address.startsWith(appAddress('')) && withoutScreen.includes(parseDeepLink(address).type)

/** No press has asked for these links, so a browser would block a new window. */
const options = Platform.OS === 'web' ? ({ externalUrlMode: 'promoWebview' } as const) : undefined

function follow(address: string, handle: HandleDeepLink, start?: { startedApp: boolean }) {
  if (!isApplinkUrl(address) || isThisApp(address)) return openAppSchemeUrl(address, start)
  // a reload would claim the tickets again, and a shared address would pass on the order and the e-mail address
  if (isClaim(address)) removeFromAddress(address)
  handle(address, options)
}

/** Follows the links that come from outside. One that is too early waits; a newer one takes its place. */
export function useDeepLinkNavigation({ canShow, canLoad }: { canShow: boolean; canLoad: boolean }) {
  const handle = useHandleDeepLink()
  const [waiting, setWaiting] = useState<string>()
  const canFollow = (address: string) => canShow && (canLoad || !isClaim(address))

  const take = useEffectEvent((address: string) => {
    if (address === early.address && Date.now() - early.at < repeatWindowMs) return
    if (!canFollow(address)) {
      early = { address, at: Date.now() }
      setWaiting(address)
    } else follow(address, handle)
  })
  useEffect(() => onLink((address) => take(address)), [])

  const next = waiting && canFollow(waiting) ? waiting : undefined
  useEffect(() => {
    if (!next) return
    setWaiting(undefined)
    follow(next, handle, { startedApp: true })
  }, [next, handle])
}
