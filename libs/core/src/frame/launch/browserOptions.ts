import type { WebFonts } from '@core/brand/fontFaces'

export type DesktopFrameOptions = {
  /** URL of the image behind the phone */
  image: string
  /** background colour while the image loads */
  colour: string
  /** background colour while the app loads; the same as in public/index.html */
  appColour: string
}

/** Options that only a browser build needs. */
export type BrowserOptions = { fonts: WebFonts; desktopFrame: DesktopFrameOptions }
