type Insets = { bottom: number }

declare global {
  interface Window {
    /** how much of the page's edges the phone and the tab bar cover */
    __zuSafeAreaInsets?: Insets | null
  }
}

/** The app tells them once the page has loaded, and again when they change. */
export function onInsets(take: (insets: Insets) => void) {
  const tell = () => window.__zuSafeAreaInsets && take(window.__zuSafeAreaInsets)
  window.addEventListener('zusafeareainsetschange', tell)
  tell()
}
