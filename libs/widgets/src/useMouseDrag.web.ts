import { type RefObject, useEffect } from 'react'
import type { ScrollView } from 'react-native'

/** Some browsers do not report the end of a smooth scroll. */
const longestGlide = 700

const ways = {
  x: { at: 'clientX', across: 'clientY', scrolled: 'scrollLeft' },
  y: { at: 'clientY', across: 'clientX', scrolled: 'scrollTop' },
} as const

/** Lets the guest drag a row with the mouse. On release it scrolls to a page. `step` is the distance between two pages. */
export function useMouseDrag(row: RefObject<ScrollView | null>, step: number, axis: 'x' | 'y') {
  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement
    const listening = new AbortController()
    const { at, across, scrolled } = ways[axis]
    let start: { at: number; across: number; scrolled: number } | null = null
    let isPulled = false
    let glide = 0

    function hold(event: PointerEvent) {
      if (event.pointerType !== 'mouse' || event.button !== 0) return
      start = { at: event[at], across: event[across], scrolled: element[scrolled] }
    }

    function pull(event: PointerEvent) {
      if (!start) return
      const way = start.at - event[at]
      // a movement across the axis belongs to a scroll view inside or around this one
      if (!isPulled && Math.abs(start.across - event[across]) > Math.max(5, Math.abs(way))) {
        start = null
        return
      }
      // the mouse may move slightly during a click
      if (!isPulled && Math.abs(way) < 5) return
      if (!isPulled) {
        isPulled = true
        clearTimeout(glide)
        element.setPointerCapture(event.pointerId)
        Object.assign(element.style, { scrollSnapType: 'none', userSelect: 'none' })
      }
      element[scrolled] = start.scrolled + way
    }

    function letGo() {
      if (start && isPulled) {
        const pages = (element[scrolled] - start.scrolled) / step
        const turned = Math.abs(pages) > 0.15 ? Math.sign(pages) * Math.max(1, Math.round(Math.abs(pages))) : 0
        const isReduced = window.matchMedia('(prefers-reduced-motion: reduce)').matches
        row.current?.scrollTo({ [axis]: (Math.round(start.scrolled / step) + turned) * step, animated: !isReduced })
        // snapping earlier would interrupt the smooth scroll
        glide = window.setTimeout(() => Object.assign(element.style, { scrollSnapType: '', userSelect: '' }), longestGlide)
      }
      start = null
      // the click event that follows immediately still needs this
      setTimeout(() => {
        isPulled = false
      })
    }

    function swallowClick(click: MouseEvent) {
      if (isPulled) click.stopPropagation()
    }

    const { signal } = listening
    element.addEventListener('pointerdown', hold, { signal })
    element.addEventListener('pointermove', pull, { signal })
    element.addEventListener('pointerup', letGo, { signal })
    element.addEventListener('pointercancel', letGo, { signal })
    element.addEventListener('click', swallowClick, { signal, capture: true })
    // prevents the browser from dragging an image
    element.addEventListener('dragstart', (drag) => drag.preventDefault(), { signal })
    return () => {
      clearTimeout(glide)
      listening.abort()
    }
  }, [row, step, axis])
}
