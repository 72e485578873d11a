import { type RefObject, useEffect } from 'react'
import type { ScrollView } from 'react-native'

/** In ms; the browser does not say everywhere when its glide is over. */
const longestGlide = 700

const ways = {
  x: { at: 'clientX', across: 'clientY', scrolled: 'scrollLeft' },
  y: { at: 'clientY', across: 'clientX', scrolled: 'scrollTop' },
} as const

/** Lets a mouse pull a row as a finger does, and the row glide on to a page. `step` is the way from one page to the next. */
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
      // it pulls a row that lies in this one, or around it, the other way
      if (!isPulled && Math.abs(start.across - event[across]) > Math.max(5, Math.abs(way))) {
        start = null
        return
      }
      // a hand that clicks is never quite still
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
  }, [row, step, axis])
}
