type Insets = { bottom: number }

declare global {
  interface Window {
    /** size of the areas at the page's edges that the phone and the tab bar cover */
    __zuSafeAreaInsets?: Insets | null
  }
}

/** The app sends the insets after the page has loaded, and again when they change. */
export function onInsets(onChange: (insets: Insets) => void) {
  const notify = () => window.__zuSafeAreaInsets && onChange(window.__zuSafeAreaInsets)
  window.addEventListener('zusafeareainsetschange', notify)
  notify()
}
