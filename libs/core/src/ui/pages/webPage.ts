/**
 * What stands above a web page: nothing, nothing but the status bar on the header's colour, the app's logo, or the title.
 */
export type WebViewHeaderMode = 'none' | 'noneSafeArea' | 'logo' | 'title'

/** The whole screen, or a sheet that leaves a tenth of it free. */
export type WebViewPresentationMode = 'slideOverRightToLeftFull' | 'sheetUp90'

/** A header without a title shows the logo. */
export function resolveHeaderMode(mode?: WebViewHeaderMode, title?: string): WebViewHeaderMode {
  if (mode && mode !== 'title') return mode
  return title ? 'title' : 'logo'
}
