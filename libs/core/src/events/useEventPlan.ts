import { usePlan } from '@core/plan/usePlan'
import type { EventPlanCallbacks } from '@events/planItem'

/** Adapts the guest's plan to the callbacks that the event details need. */
export function useEventPlan(): EventPlanCallbacks {
  const { items, isInPlan, addItem, removeItem } = usePlan()
  return {
    isInPlan,
    onAddToPlan: addItem,
    onRemoveFromPlan(type, itemId) {
      const planned = items.find((item) => item.type === type && item.itemId === itemId)
      if (planned) removeItem(planned.id)
    },
  }
}
