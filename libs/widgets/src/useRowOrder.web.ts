import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'

const sortDelayMs = 200
const timers = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>()

function sortRows(list: HTMLElement) {
  const rows = [...list.children] as HTMLElement[]
  const sorted = [...rows].sort((one, other) => Number(one.dataset.index) - Number(other.dataset.index))
  if (sorted.every((row, position) => row === rows[position])) return
  // do not move the focused row: it would lose the focus
  const focusedIndex = sorted.findIndex((row) => row.contains(document.activeElement))
  list.prepend(...sorted.slice(0, Math.max(focusedIndex, 0)))
  list.append(...sorted.slice(focusedIndex + 1))
}

/**
 * Sorts the rows of a list that recycles them, when scrolling has stopped. The DOM has them in the order of their creation, which the
 * keyboard and screen readers follow.
 */
export function useRowOrder(ref: RefObject<View | null>, index: number) {
  useEffect(() => {
    const row = ref.current as unknown as HTMLElement
    const list = row.parentElement
    if (!list) return
    row.dataset.index = String(index)
    clearTimeout(timers.get(list))
    timers.set(
      list,
      setTimeout(() => sortRows(list), sortDelayMs),
    )
  }, [ref, index])
}
