import { focusTitle, isFocusLost, isReachable, titleOf } from './focus'

/** In ms. */
const focusTimeoutMs = 5000

/**
 * A press may take away what was pressed: the keyboard would be at the top of the page, and who hears the page would be told nothing. For a
 * moment the focus then goes to the title of what has come instead, also in Safari, where a press does not focus a button. Nobody is moved
 * later: he may be reading.
 */
export function restoreFocusAfterPress() {
  let pressed: Element | null = null
  let end: ReturnType<typeof setTimeout>
  const changes = new MutationObserver(() => {
    if (!pressed || isReachable(pressed) || !isFocusLost()) return
    // a layer keeps the focus inside, and gives it back when it has left
    const place = (document.querySelector('dialog[open]') ?? pressed.closest('[role=dialog]'))?.parentElement
    if (!place || !isReachable(place)) focusTitle(document)
  })
  function rest() {
    clearTimeout(end)
    changes.disconnect()
  }
  function wait() {
    clearTimeout(end)
    // a screen without a title is still loading: there is nothing to read yet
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
  // the time in another window does not count: the press may have opened it, to sign in
  window.addEventListener('blur', () => clearTimeout(end), { signal })
  window.addEventListener('focus', wait, { signal })
  return () => {
    rest()
    listening.abort()
  }
}
