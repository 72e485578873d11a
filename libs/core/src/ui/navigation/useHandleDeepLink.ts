import { createContext, useContext } from 'react'

/**
 * Where a web page opens: in the in-app browser (the default), in the Info tab, or in a sheet above all screens. Only the Info tab shows
 * the `title`.
 */
export type DeepLinkOptions = { externalUrlMode?: 'external' | 'infoWebview' | 'promoWebview'; title?: string }

/** Opens the target of a link. `mapLabelText` is a parameter for customers' own map screens: those of the core ignore it. */
export type HandleDeepLink = {
  (url: string, options?: DeepLinkOptions): Promise<void>
  (url: string, mapLabelText: string | undefined, options?: DeepLinkOptions): Promise<void>
}

/** Provided by `frame/`, the only folder that knows all screens. */
export const LinkHandlerContext = createContext<HandleDeepLink>(async () => {})

/** Returns the function that opens links. Its promise never rejects. */
export const useHandleDeepLink = () => useContext(LinkHandlerContext)
