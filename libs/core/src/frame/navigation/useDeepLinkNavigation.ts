import { isApplinkUrl } from '@core/ui/navigation/applinkUrl'
import { parseDeepLink } from '@core/ui/navigation/deepLinks'
import { type HandleDeepLink, useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { appAddress, onLink, removeFromAddressBar } from '@device/links'
import { useEffect, useEffectEvent, useState } from 'react'
import { Platform } from 'react-native'
import { openAppSchemeUrl } from './appSchemeUrls'

/** The last link that arrived before it could be followed. Phones may deliver the link that started the app a second time. */
let earlyLink = { address: '', at: 0 }
/** After this time, the same link is a new one: the guest has opened it again. */
const repeatWindowMs = 30_000

/** Claims need a session immediately. Other links can show persisted data first. */
const isClaim = (address: string) => parseDeepLink(address).type === 'Claim'

/** Types of app links that open as a web page. */
const typesWithoutScreen = ['Unsupported', 'Plotra']

/**
 * In a browser, the page's own URL is reported as a link, too. If there is no screen for it, it must not open as a web page: that page is
 * this app, which would open itself again endlessly.
 */
const isThisApp = (address: string) => address.startsWith(appAddress('')) && typesWithoutScreen.includes(parseDeepLink(address).type)

/** These links do not come from a press, so browsers would block a new window. */
const options = Platform.OS === 'web' ? ({ externalUrlMode: 'promoWebview' } as const) : undefined

function follow(address: string, handle: HandleDeepLink, start?: { startedApp: boolean }) {
  if (!isApplinkUrl(address) || isThisApp(address)) return openAppSchemeUrl(address, start)
  // otherwise a reload would claim the tickets again, and a shared URL would reveal the order number and the email address
  if (isClaim(address)) removeFromAddressBar(address)
  handle(address, options)
}

/** Follows links from outside the app. A link that arrives too early waits, unless a newer one replaces it. */
export function useDeepLinkNavigation({ canShow, canLoad }: { canShow: boolean; canLoad: boolean }) {
  const handle = useHandleDeepLink()
  const [pendingLink, setPendingLink] = useState<string>()
  const canFollow = (address: string) => canShow && (canLoad || !isClaim(address))

  const handleLink = useEffectEvent((address: string) => {
    if (address === earlyLink.address && Date.now() - earlyLink.at < repeatWindowMs) return
    if (!canFollow(address)) {
      earlyLink = { address, at: Date.now() }
      setPendingLink(address)
    } else follow(address, handle)
  })
  useEffect(() => onLink((address) => handleLink(address)), [])

  const next = pendingLink && canFollow(pendingLink) ? pendingLink : undefined
  useEffect(() => {
    if (!next) return
    setPendingLink(undefined)
    follow(next, handle, { startedApp: true })
  }, [next, handle])
}
