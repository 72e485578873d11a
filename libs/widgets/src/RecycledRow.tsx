import type { ComponentType, RefObject } from 'react'
import type { View, ViewProps } from 'react-native'

export type RecycledRowProps = ViewProps & { ref: RefObject<View | null>; index: number }

/** A phone's screen reader goes by what is seen, not by the order in which rows were made: the list's own cells will do. */
export const RecycledRow: ComponentType<RecycledRowProps> | undefined = undefined
