import type { RefObject } from 'react'
import type { ScrollView } from 'react-native'

/** Phones let any pointer pull a row. */
export function useMouseDrag(_row: RefObject<ScrollView | null>, _step: number, _axis: 'x' | 'y') {}
