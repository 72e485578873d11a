import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import type { FocusEvent } from 'react'

const canScroll = (element: Element) =>
  element.scrollHeight > element.clientHeight && ['auto', 'scroll'].includes(getComputedStyle(element).overflowY)

/** Scrolls the focused element above the floating tab bar. The browser only scrolls it into the window, where the bar may cover it. */
export function useKeepFocusVisible() {
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  return {
    onFocus({ target }: FocusEvent) {
      if (!target.matches(':focus-visible')) return
      const coveredPx = target.getBoundingClientRect().bottom - (window.innerHeight - bottomOffset)
      let scrollView = target.parentElement
      while (scrollView && !canScroll(scrollView)) scrollView = scrollView.parentElement
      if (coveredPx > 0) scrollView?.scrollBy({ top: coveredPx })
    },
  }
}
