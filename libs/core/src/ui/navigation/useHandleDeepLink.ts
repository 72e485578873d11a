import { createContext, useContext } from 'react'

/** How a web page opens: outside the app, in the Info tab, or in a sheet over all screens. */
export type DeepLinkOptions = { externalUrlMode?: 'external' | 'infoWebview' | 'promoWebview'; title?: string }

/** Opens the target of a link. `mapLabelText` is the kind of map, for the map screen. */
export type HandleDeepLink = {
  (url: string, options?: DeepLinkOptions): Promise<void>
  (url: string, mapLabelText: string | undefined, options?: DeepLinkOptions): Promise<void>
}

/** Provided by `frame/`, the only folder that knows all screens. */
export const LinkHandlerContext = createContext<HandleDeepLink>(async () => {})

/** Returns the function that opens links. Its promise never rejects. */
export const useHandleDeepLink = () => useContext(LinkHandlerContext)
