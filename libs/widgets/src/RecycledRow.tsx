import { useFlashListContext } from '@shopify/flash-list'
import type { RefObject } from 'react'
import { View, type ViewProps } from 'react-native'
import { useRowOrder } from './useRowOrder'

type RecycledRowProps = ViewProps & { ref: RefObject<View | null>; index: number }

/** A row of a FlashList. */
export function RecycledRow({ ref, index, onLayout, ...props }: RecycledRowProps) {
  const list = useFlashListContext()
  useRowOrder(ref, index)
  return (
    <View
      ref={ref}
      {...props}
      // A row may report its size after the list has become shorter. FlashList would then throw an error, which can crash the app.
      // Workaround: remove the condition when flash-list#2291 is fixed.
      onLayout={(event) => list?.getRef()?.getLayout(index) && onLayout?.(event)}
    />
  )
}
