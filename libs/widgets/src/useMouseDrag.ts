import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'

/** Not needed on phones: native scroll views can be dragged with any pointer. */
export function useMouseDrag(_row: RefObject<ScrollView | null>, _step: number, _axis: 'x' | 'y') {}
