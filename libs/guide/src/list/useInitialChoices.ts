import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { CategoryTab } from '../categories/buildCategoryTabs'
import { buildInitialFilterState } from '../filters/buildInitialFilterState'
import type { FilterAxis, FilterState } from '../filters/FilterAxis'
import type { PoiListProps } from './PoiListProps'

type InitialProps = Pick<PoiListProps, 'pois' | 'onPoiPress' | 'initialPoiId' | 'initialCategoryId' | 'initialFilters'>

type Controls = {
  tabs: CategoryTab[]
  axes: FilterAxis[]
  selectCategory: (id: string) => void
  setFilterState: (state: FilterState) => void
}

/**
 * Opens the initial place and selects the initial category and filters, each as soon as it has loaded. Later choices of the guest replace
 * them.
 */
export function useInitialChoices({ pois, onPoiPress, initialPoiId, initialCategoryId, initialFilters }: InitialProps, controls: Controls) {
  const { tabs, axes, selectCategory, setFilterState } = controls

  const opened = useRef<string>(undefined)
  const open = useEffectEvent((id: string) => {
    const poi = pois.find((one) => one.id === id)
    if (!poi || !onPoiPress || opened.current === id) return
    opened.current = id
    onPoiPress(poi)
  })
  const canPress = Boolean(onPoiPress)
  useEffect(() => {
    if (initialPoiId && canPress && pois.length) open(initialPoiId)
    else if (!initialPoiId) opened.current = undefined
  }, [initialPoiId, canPress, pois])

  const [isCategoryDone, setCategoryDone] = useState(!initialCategoryId)
  if (!isCategoryDone && tabs.some(({ id }) => id === initialCategoryId)) {
    setCategoryDone(true)
    selectCategory(initialCategoryId!)
  }

  const [areFiltersDone, setFiltersDone] = useState(!initialFilters)
  const initialState = areFiltersDone ? {} : buildInitialFilterState(axes, initialFilters!)
  if (Object.keys(initialState).length) {
    setFiltersDone(true)
    setFilterState(initialState)
  }
}
