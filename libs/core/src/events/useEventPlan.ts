import { usePlan } from '@core/plan/usePlan'
import type { EventPlanCallbacks } from '@events/planItem'

/** The guest's plan as the page of an event asks for it. */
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
