/** Header above a web page: none, only a coloured band behind the status bar, the logo, or the title. */
export type WebViewHeaderMode = 'none' | 'noneSafeArea' | 'logo' | 'title'

/** Full screen, or a sheet that covers 90% of the screen. */
export type WebViewPresentationMode = 'slideOverRightToLeftFull' | 'sheetUp90'

/** A title header without a title shows the logo. */
export function resolveHeaderMode(mode?: WebViewHeaderMode, title?: string): WebViewHeaderMode {
  if (mode && mode !== 'title') return mode
  return title ? 'title' : 'logo'
}
