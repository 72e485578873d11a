import type { RootState } from '@core/frame/start/createAppStore'
import { selectAllEvents, selectEventCategoryLabelMap } from '@core/points/event'
import type { EventCategoryLabelMap } from '@core/points/eventCategories'
import { navigateToEventDetail, navigateToPoiDetail } from '@core/points/navigation'
import { selectPois } from '@core/points/poi'
import type { PoiRecord } from '@core/points/poiRecord'
import { selectAuthMode } from '@core/state/session/auth'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { eventIdFromPlanItemId, scheduleStartFromPlanItemId } from '@events/planItem'
import { useNow } from '@events/times/now'
import { createSelector } from '@reduxjs/toolkit'
import { useEffect } from 'react'
import {
  addToPlan,
  clearPlan,
  planOpened,
  removeFromPlan,
  reorderPlan,
  selectPlanError,
  selectPlanHasFetchedFromServer,
  selectPlanItems,
  toggleComplete,
} from './plan'
import { eventCardContent, poiCardContent } from './planChoices'
import { postPlanInterestTagsAsync } from './planInterests'
import { isSameItem, type PlanItem } from './planItems'
import { findNextUpcomingScheduleStart, isUsableScheduleStart } from './planSchedule'

export type DecoratedPlanItem = PlanItem & {
  title: string
  description?: string
  imageUrl?: string
  category?: string
  /** start of the planned showing; if the whole event is planned, of the next one, or of the last if all have begun */
  scheduleStart?: string
}

function withPoi(item: PlanItem, pois: PoiRecord[] | null): DecoratedPlanItem {
  const { title, ...more } = poiCardContent(pois?.find(({ id }) => id === item.itemId))
  return { ...item, ...more, title: title || 'Unknown Point of Interest' }
}

function withEvent(item: PlanItem, events: EventWithSchedules[], labels: EventCategoryLabelMap, now: Date): DecoratedPlanItem {
  const event = events.find(({ id }) => id === eventIdFromPlanItemId(item.itemId))
  const { title, category, ...more } = eventCardContent(labels, event)
  const start = scheduleStartFromPlanItemId(item.itemId)
  return {
    ...item,
    ...more,
    title: title || 'Unknown Event',
    category: category || 'Event',
    scheduleStart: isUsableScheduleStart(start) ? start : findNextUpcomingScheduleStart(event, now),
  }
}

const selectDecoratedItems = createSelector(
  [selectPlanItems, selectPois, selectAllEvents, selectEventCategoryLabelMap, (_: RootState, now: Date) => now],
  (items, pois, events, labels, now) =>
    items.map((item) => (item.type === 'poi' ? withPoi(item, pois) : withEvent(item, events, labels, now))),
)

/** The current plan, and all actions for it. */
export function usePlan() {
  const { dispatch, getState } = useAppStore()
  const now = useNow()
  const items = useAppSelector((state) => selectDecoratedItems(state, now))
  const isRestoringSavedPlan = useAppSelector(
    (state) =>
      selectAuthMode(state) === 'credentialed' &&
      !selectPlanItems(state).length &&
      !selectPlanHasFetchedFromServer(state) &&
      !selectPlanError(state),
  )
  useEffect(() => {
    dispatch(planOpened())
  }, [dispatch])

  const eventOf = (itemId: string) => selectAllEvents(getState()).find(({ id }) => id === eventIdFromPlanItemId(itemId))

  return {
    items,
    itemCount: items.length,
    isRestoringSavedPlan,
    addItem(type: PlanItem['type'], itemId: string) {
      const record = type === 'poi' ? selectPois(getState())?.find(({ id }) => id === itemId) : eventOf(itemId)
      dispatch(addToPlan({ type, itemId }))
      dispatch(postPlanInterestTagsAsync({ type, itemId, categoryIds: record?.displayCategories?.map(({ id = '' }) => String(id)) }))
    },
    removeItem: (id: string) => void dispatch(removeFromPlan(id)),
    reorder: (fromIndex: number, toIndex: number) => void dispatch(reorderPlan({ fromIndex, toIndex })),
    toggleItemComplete: (id: string) => void dispatch(toggleComplete(id)),
    openItemDetail({ type, itemId }: PlanItem) {
      if (type === 'poi') return navigateToPoiDetail(itemId, { returnTo: 'Plan' })
      const event = eventOf(itemId)
      if (event) navigateToEventDetail(event, { returnTo: 'Plan' })
    },
    clear: () => void dispatch(clearPlan()),
    isInPlan: (type: PlanItem['type'], itemId: string) => items.some((item) => isSameItem(item, { type, itemId })),
  }
}

export type Plan = ReturnType<typeof usePlan>
