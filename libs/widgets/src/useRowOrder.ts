import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Not needed on phones: native screen readers follow the position on the screen. */
export function useRowOrder(_ref: RefObject<View | null>, _index: number) {}
