import { createContext, useContext } from 'react'

/** How a web address opens: outside of the app, in the Info tab, or in a sheet over everything. */
export type DeepLinkOptions = { externalUrlMode?: 'external' | 'infoWebview' | 'promoWebview'; title?: string }

/** Takes the guest where a link leads. `mapLabelText` names the kind of map to the map's screen. */
export type HandleDeepLink = {
  (url: string, options?: DeepLinkOptions): Promise<void>
  (url: string, mapLabelText: string | undefined, options?: DeepLinkOptions): Promise<void>
}

/** Filled by the frame, which alone knows all places. */
export const LinkHandlerContext = createContext<HandleDeepLink>(async () => {})

/** For whatever shows a link. The handler ends when everything that the link asks for is done, and never fails. */
export const useHandleDeepLink = () => useContext(LinkHandlerContext)
