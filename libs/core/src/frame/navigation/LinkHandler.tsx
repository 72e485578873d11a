import { useAppStore } from '@core/state/store/store'
import { type DeepLinkOptions, type HandleDeepLink, LinkHandlerContext } from '@core/ui/navigation/useHandleDeepLink'
import { type PropsWithChildren, useState } from 'react'
import { followLink } from './followLink'

/** Provides the function that `useHandleDeepLink` returns. */
export function LinkHandler({ children }: PropsWithChildren) {
  const store = useAppStore()
  const [handle] = useState(
    (): HandleDeepLink => (url: string, second?: string | DeepLinkOptions, third?: DeepLinkOptions) =>
      typeof second === 'object' ? followLink(store, url, undefined, second) : followLink(store, url, second, third),
  )
  return <LinkHandlerContext value={handle}>{children}</LinkHandlerContext>
}
