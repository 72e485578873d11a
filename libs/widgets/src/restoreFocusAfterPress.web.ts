import { focusTitle, isFocusLost, isReachable, titleOf } from './focus'

const focusTimeoutMs = 5000

/**
 * A press may remove the pressed element. The keyboard would then start at the top of the page, and a screen reader would announce nothing.
 * For `focusTimeoutMs` after a press, a lost focus therefore moves to the title of the new content. This includes Safari, where a press
 * does not focus a button. After that time the focus is not moved: the guest may be reading.
 */
export function restoreFocusAfterPress() {
  let pressed: Element | null = null
  let stopTimer: ReturnType<typeof setTimeout>
  const domObserver = new MutationObserver(() => {
    if (!pressed || isReachable(pressed) || !isFocusLost()) return
    // a modal keeps the focus inside, and every layer restores it when it closes
    const layerParent = (document.querySelector('dialog[open]') ?? pressed.closest('[role=dialog]'))?.parentElement
    if (!layerParent || !isReachable(layerParent)) focusTitle(document)
  })
  function stopObserving() {
    clearTimeout(stopTimer)
    domObserver.disconnect()
  }
  function restartTimer() {
    clearTimeout(stopTimer)
    // a screen without a title is still loading: keep waiting
    stopTimer = setTimeout(() => (titleOf(document) ? stopObserving() : restartTimer()), focusTimeoutMs)
  }
  function observeAfterPress({ target }: Event) {
    stopObserving()
    pressed = target instanceof Element ? target.closest('a, button, input, [tabindex]') : null
    if (!pressed) return
    domObserver.observe(document, { childList: true, subtree: true, attributeFilter: ['inert'] })
    restartTimer()
  }
  const listeners = new AbortController()
  const { signal } = listeners
  window.addEventListener('click', observeAfterPress, { capture: true, signal })
  window.addEventListener('keydown', observeAfterPress, { capture: true, signal })
  // time in another window does not count: the press may have opened it for sign-in
  window.addEventListener('blur', () => clearTimeout(stopTimer), { signal })
  window.addEventListener('focus', restartTimer, { signal })
  return () => {
    stopObserving()
    listeners.abort()
  }
}
