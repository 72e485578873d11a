import type { ComponentType, RefObject } from 'react'
import type { View, ViewProps } from 'react-native'

export type RecycledRowProps = ViewProps & { ref: RefObject<View | null>; index: number }

/** A phone reads rows from the top, wherever they come from: the list's own will do. */
export const RecycledRow: ComponentType<RecycledRowProps> | undefined = undefined
