import { type RefObject, useEffect } from 'react'
import type { ScrollView } from 'react-native'

/** In ms; the browser does not say everywhere when its glide is over. */
const longestGlide = 700

/** Lets a mouse pull a row as a finger does, and the row glide on to a page. `step` is the way from one page to the next. */
export function useMouseDrag(row: RefObject<ScrollView | null>, step: number) {
  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement
    const listening = new AbortController()
    let start: { x: number; left: number } | null = null
    let isPulled = false
    let glide = 0

    function hold({ pointerType, button, clientX }: PointerEvent) {
      if (pointerType === 'mouse' && button === 0) start = { x: clientX, left: element.scrollLeft }
    }

    function pull({ clientX, pointerId }: PointerEvent) {
      if (!start) return
      const way = start.x - clientX
      // a hand that clicks is never quite still
      if (!isPulled && Math.abs(way) < 5) return
      if (!isPulled) {
        isPulled = true
        clearTimeout(glide)
        element.setPointerCapture(pointerId)
        Object.assign(element.style, { scrollSnapType: 'none', userSelect: 'none' })
      }
      element.scrollLeft = start.left + way
    }

    function letGo() {
      if (start && isPulled) {
        const pages = (element.scrollLeft - start.left) / step
        const turned = Math.abs(pages) > 0.15 ? Math.sign(pages) * Math.max(1, Math.round(Math.abs(pages))) : 0
        const isReduced = window.matchMedia('(prefers-reduced-motion: reduce)').matches
        row.current?.scrollTo({ x: (Math.round(start.left / step) + turned) * step, animated: !isReduced })
        // snapping again before that would cut the glide short
        glide = window.setTimeout(() => Object.assign(element.style, { scrollSnapType: '', userSelect: '' }), longestGlide)
      }
      start = null
      // the click that follows at once still has to know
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
    // else the browser carries a picture away
    element.addEventListener('dragstart', (drag) => drag.preventDefault(), { signal })
    return () => {
      clearTimeout(glide)
      listening.abort()
    }
  }, [row, step])
}
