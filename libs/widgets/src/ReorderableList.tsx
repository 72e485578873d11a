import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import NativeList, { useIsActive, useReorderableDrag } from 'react-native-reorderable-list'

type ReorderableRow = {
  index: number
  /** the row is lifted */
  isActive: boolean
  /** lifts the row, which then follows the finger */
  drag: () => void
}

export type ReorderableListProps<Item extends { id: string }> = {
  items: Item[]
  /** height of every row, including the gap below it */
  rowHeight: number
  renderRow: (item: Item, row: ReorderableRow) => ReactElement
  onReorder: (from: number, to: number) => void
  /** marks the place where the lifted row would land */
  renderDropIndicator: () => ReactElement
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** By default, a lifted row is semi-transparent. */
const opaqueCell = { opacity: 1 }

/** A list whose rows can be dragged into another order. */
export const ReorderableList = <Item extends { id: string }>({
  items,
  rowHeight,
  renderRow,
  onReorder,
  renderDropIndicator,
  contentContainerStyle,
}: ReorderableListProps<Item>) => (
  <NativeList
    data={items}
    keyExtractor={({ id }) => id}
    getItemLayout={(_, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
    renderItem={({ item, index }) => <Row render={(row) => renderRow(item, row)} index={index} />}
    renderDropIndicator={renderDropIndicator}
    // without this, `useIsActive` never changes
    shouldUpdateActiveItem
    cellAnimations={opaqueCell}
    onReorder={({ from, to }) => onReorder(from, to)}
    autoscrollThreshold={0.1}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={contentContainerStyle}
  />
)

function Row({ render, index }: { render: (row: ReorderableRow) => ReactElement; index: number }) {
  return render({ index, isActive: useIsActive(), drag: useReorderableDrag() })
}
