import { useEffect } from 'react'
import { View } from 'react-native'
import type { RecycledRowProps } from './RecycledRow'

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
 * A row of a list that recycles its rows. The DOM has them in the order of their creation, which the keyboard and screen readers follow.
 * This sorts them by position when scrolling has stopped.
 */
export function RecycledRow({ index, ref, ...props }: RecycledRowProps) {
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
  return <View ref={ref} {...props} />
}
