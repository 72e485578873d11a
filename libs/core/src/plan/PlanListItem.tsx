import type { LookProps } from '@core/brand/useLook'
import { PlanItemCard } from './PlanItemCard'
import type { planItemCardColours, planItemCardVariants } from './planLooks'
import type { DecoratedPlanItem } from './usePlan'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    PlanListItem: PlanListItemProps
  }
}

type PlanListItemProps = LookProps<typeof planItemCardColours, typeof planItemCardVariants> & {
  item: DecoratedPlanItem
  now: number
  /** starts dragging the row */
  drag: () => void
  /** the row is being dragged */
  isActive: boolean
  index: number
  itemsLength: number
  onToggleComplete: (itemId: string) => void
  onOpenItemDetail: (item: DecoratedPlanItem) => void
  onRemoveItem: (itemId: string) => void
  onMoveUp: (index: number) => void
  onMoveDown: (index: number) => void
}

/** A row of the plan, which brands may replace. */
export function PlanListItem({ item, drag, isActive, index, itemsLength, ...row }: PlanListItemProps) {
  const { onToggleComplete, onOpenItemDetail, onRemoveItem, onMoveUp, onMoveDown, ...look } = row
  return (
    <PlanItemCard
      {...look}
      item={item}
      onPress={() => onOpenItemDetail(item)}
      onToggleComplete={() => onToggleComplete(item.id)}
      onRemove={() => onRemoveItem(item.id)}
      onMoveUp={index > 0 ? () => onMoveUp(index) : undefined}
      onMoveDown={index < itemsLength - 1 ? () => onMoveDown(index) : undefined}
      onDragStart={drag}
      isDragging={isActive}
      place={{ position: index + 1, count: itemsLength }}
    />
  )
}
