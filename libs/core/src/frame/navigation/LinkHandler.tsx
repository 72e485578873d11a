import { useAppStore } from '@core/state/store/store'
import { type DeepLinkOptions, type HandleDeepLink, LinkHandlerContext } from '@core/ui/navigation/useHandleDeepLink'
import { type PropsWithChildren, useState } from 'react'
import { followLink } from './followLink'

/** Provides the function that `useHandleDeepLink` returns. */
export function LinkHandler({ children }: PropsWithChildren) {
  const store = useAppStore()
  const [handle] = useState(
    (): HandleDeepLink => (url: string, labelOrOptions?: string | DeepLinkOptions, optionsAfterLabel?: DeepLinkOptions) =>
      typeof labelOrOptions === 'object'
        ? followLink(store, url, undefined, labelOrOptions)
        : followLink(store, url, labelOrOptions, optionsAfterLabel),
  )
  return <LinkHandlerContext value={handle}>{children}</LinkHandlerContext>
}
