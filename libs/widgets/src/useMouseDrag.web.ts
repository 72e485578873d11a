import { type RefObject, useEffect } from 'react'
import type { ScrollView } from 'react-native'

/** How long a smooth scroll takes at most. Some browsers do not report its end. */
const maxScrollMs = 700

const axisProperties = {
  x: { along: 'clientX', across: 'clientY', scroll: 'scrollLeft' },
  y: { along: 'clientY', across: 'clientX', scroll: 'scrollTop' },
} as const

/** Lets the guest drag a row with the mouse. On release it scrolls to a page. `step` is the distance between two pages. */
export function useMouseDrag(row: RefObject<ScrollView | null>, step: number, axis: 'x' | 'y') {
  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement
    const listeners = new AbortController()
    const { along, across, scroll } = axisProperties[axis]
    let start: { along: number; across: number; scroll: number } | null = null
    let isDragging = false
    let snapTimer = 0

    function startDrag(event: PointerEvent) {
      if (event.pointerType !== 'mouse' || event.button !== 0) return
      start = { along: event[along], across: event[across], scroll: element[scroll] }
    }

    function drag(event: PointerEvent) {
      if (!start) return
      const movedPx = start.along - event[along]
      // a movement across the axis belongs to a scroll view inside or around this one
      if (!isDragging && Math.abs(start.across - event[across]) > Math.max(5, Math.abs(movedPx))) {
        start = null
        return
      }
      // the mouse may move slightly during a click
      if (!isDragging && Math.abs(movedPx) < 5) return
      if (!isDragging) {
        isDragging = true
        clearTimeout(snapTimer)
        element.setPointerCapture(event.pointerId)
        Object.assign(element.style, { scrollSnapType: 'none', userSelect: 'none' })
      }
      element[scroll] = start.scroll + movedPx
    }

    function endDrag() {
      if (start && isDragging) {
        const pages = (element[scroll] - start.scroll) / step
        // a drag by 15 % of a page is enough to reach the next one
        const pageDelta = Math.abs(pages) > 0.15 ? Math.sign(pages) * Math.max(1, Math.round(Math.abs(pages))) : 0
        const isReduced = window.matchMedia('(prefers-reduced-motion: reduce)').matches
        row.current?.scrollTo({ [axis]: (Math.round(start.scroll / step) + pageDelta) * step, animated: !isReduced })
        // snapping earlier would interrupt the smooth scroll
        snapTimer = window.setTimeout(() => Object.assign(element.style, { scrollSnapType: '', userSelect: '' }), maxScrollMs)
      }
      start = null
      // the click event that follows immediately still needs this
      setTimeout(() => {
        isDragging = false
      })
    }

    function stopClick(click: MouseEvent) {
      if (isDragging) click.stopPropagation()
    }

    const { signal } = listeners
    element.addEventListener('pointerdown', startDrag, { signal })
    element.addEventListener('pointermove', drag, { signal })
    element.addEventListener('pointerup', endDrag, { signal })
    element.addEventListener('pointercancel', endDrag, { signal })
    element.addEventListener('click', stopClick, { signal, capture: true })
    // prevents the browser from dragging an image
    element.addEventListener('dragstart', (drag) => drag.preventDefault(), { signal })
    return () => {
      clearTimeout(snapTimer)
      listeners.abort()
    }
  }, [row, step, axis])
}
