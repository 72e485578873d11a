import type { ComponentType, RefObject } from 'react'
import type { View, ViewProps } from 'react-native'

export type RecycledRowProps = ViewProps & { ref: RefObject<View | null>; index: number }

/** Undefined on phones, so the list uses its own cells: native screen readers follow the position on the screen anyway. */
export const RecycledRow: ComponentType<RecycledRowProps> | undefined = undefined
