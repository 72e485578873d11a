import { focusTitle, isFocusLost, isReachable, titleOf } from './focus'

const focusTimeoutMs = 5000

/**
 * A press may remove the pressed element. The keyboard would then start at the top of the page, and a screen reader would announce nothing.
 * For `focusTimeoutMs` after a press, a lost focus therefore moves to the title of the new content. This includes Safari, where a press
 * does not focus a button. Later the focus stays: the guest may be reading.
 */
export function restoreFocusAfterPress() {
  let pressed: Element | null = null
  let end: ReturnType<typeof setTimeout>
  const changes = new MutationObserver(() => {
    if (!pressed || isReachable(pressed) || !isFocusLost()) return
    // layers trap the focus, and restore it when they close
    const place = (document.querySelector('dialog[open]') ?? pressed.closest('[role=dialog]'))?.parentElement
    if (!place || !isReachable(place)) focusTitle(document)
  })
  function rest() {
    clearTimeout(end)
    changes.disconnect()
  }
  function wait() {
    clearTimeout(end)
    // a screen without a title is still loading: keep waiting
    end = setTimeout(() => (titleOf(document) ? rest() : wait()), focusTimeoutMs)
  }
  function follow({ target }: Event) {
    rest()
    pressed = target instanceof Element ? target.closest('a, button, input, [tabindex]') : null
    if (!pressed) return
    changes.observe(document, { childList: true, subtree: true, attributeFilter: ['inert'] })
    wait()
  }
  const listening = new AbortController()
  const { signal } = listening
  window.addEventListener('click', follow, { capture: true, signal })
  window.addEventListener('keydown', follow, { capture: true, signal })
  // time in another window does not count: the press may have opened it for sign-in
  window.addEventListener('blur', () => clearTimeout(end), { signal })
  window.addEventListener('focus', wait, { signal })
  return () => {
    rest()
    listening.abort()
  }
}
