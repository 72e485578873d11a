import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import NativeList, { useIsActive, useReorderableDrag } from 'react-native-reorderable-list'

type ReorderableRow = {
  index: number
  isActive: boolean
  /** lifts the row; from then on it follows the finger */
  drag: () => void
}

export type ReorderableListProps<Item extends { id: string }> = {
  items: Item[]
  /** of every row, with the gap below it */
  rowHeight: number
  renderRow: (item: Item, row: ReorderableRow) => ReactElement
  onReorder: (from: number, to: number) => void
  /** draws where a lifted row will come to rest */
  renderPlace: () => ReactElement
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** The kit would let the others be seen through a lifted row. */
const solid = { opacity: 1 }

/** Rows that are dragged into another order. */
export const ReorderableList = <Item extends { id: string }>({
  items,
  rowHeight,
  renderRow,
  onReorder,
  renderPlace,
  contentContainerStyle,
}: ReorderableListProps<Item>) => (
  <NativeList
    data={items}
    keyExtractor={({ id }) => id}
    getItemLayout={(_, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
    renderItem={({ item, index }) => <Row render={(row) => renderRow(item, row)} index={index} />}
    renderDropIndicator={renderPlace}
    // else no row learns that it is lifted
    shouldUpdateActiveItem
    cellAnimations={solid}
    onReorder={({ from, to }) => onReorder(from, to)}
    autoscrollThreshold={0.1}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={contentContainerStyle}
  />
)

function Row({ render, index }: { render: (row: ReorderableRow) => ReactElement; index: number }) {
  return render({ index, isActive: useIsActive(), drag: useReorderableDrag() })
}
