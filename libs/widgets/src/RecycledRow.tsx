import type { ComponentType, RefObject } from 'react'
import type { View, ViewProps } from 'react-native'

export type RecycledRowProps = ViewProps & { ref: RefObject<View | null>; index: number }

/** Undefined on phones, where the list's own cells are fine: native screen readers follow the position on the screen. */
export const RecycledRow: ComponentType<RecycledRowProps> | undefined = undefined
