/** In a browser the focus is lost when its element goes, or is out of reach from now on. */
export const isFocusLost = () => document.activeElement === document.body || Boolean(document.activeElement?.closest('[inert]'))

/** When a layer has gone that took the focus from `opener`. It may have led to another screen. */
export function giveFocusBack(opener: Element | null) {
  ;(opener as HTMLElement | null)?.focus({ preventScroll: true })
  if (isFocusLost()) focusTitle(document)
}

/** Whoever hears the page is told what has opened. The title keeps no place among what the keyboard reaches. */
export function focusTitle(page: ParentNode) {
  const titles = [...page.querySelectorAll<HTMLElement>('[role=heading]')]
  const title = titles.find((one) => !one.closest('[inert]') && one.checkVisibility?.() !== false)
  if (!title) return
  title.tabIndex = -1
  // a ring would promise that it can be pressed
  title.style.outline = 'none'
  title.addEventListener('blur', () => title.removeAttribute('tabindex'), { once: true })
  title.focus({ preventScroll: true })
}
