type Insets = { bottom: number }

declare global {
  interface Window {
    /** size of the areas at the page's edges that the phone and the tab bar cover */
    __zuSafeAreaInsets?: Insets | null
  }
}

/** The app sends the insets after the page has loaded, and again when they change. */
export function onInsets(take: (insets: Insets) => void) {
  const tell = () => window.__zuSafeAreaInsets && take(window.__zuSafeAreaInsets)
  window.addEventListener('zusafeareainsetschange', tell)
  tell()
}
