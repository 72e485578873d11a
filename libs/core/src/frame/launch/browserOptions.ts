import type { WebFonts } from '@core/brand/fontFaces'

export type DesktopFrameOptions = {
  /** address of the image behind the phone */
  image: string
  /** behind the image while it loads */
  colour: string
  /** behind the app while it loads; the same as in public/index.html */
  appColour: string
}

/** Options that only a browser build needs. */
export type BrowserOptions = { fonts: WebFonts; desktopFrame: DesktopFrameOptions }
