import type { EventCategory } from '../EventWithSchedules'
import type { EventTextStyles } from '../look/eventTextStyles'
import { DatePickerSheet } from './DatePickerSheet'
import type { EventListViewProps } from './EventListViewProps'
import type { EventListLabels } from './eventListLabels'
import { FilterSheet } from './FilterSheet'
import type { ListSheet } from './ListActions'
import { SearchSheet } from './SearchSheet'
import { SortSheet } from './SortSheet'

type ListSheetsProps = {
  list: EventListViewProps
  textStyles: EventTextStyles
  labels: EventListLabels
  usedCategories: EventCategory[]
  open: ListSheet | undefined
  onClose: () => void
  query: string
  onChangeQuery: (query: string) => void
}

/** The sheets for sorting and dates close after a selection. The others stay open while the list updates behind them. */
export function ListSheets({ list, textStyles, labels, usedCategories, open, onClose, query, onChangeQuery }: ListSheetsProps) {
  const { colours, filters, onFiltersChange, sort = 'date', onSortChange, userLocation, poiLookup } = list
  const sheet = (name: ListSheet) => ({ colours, textStyles, labels, onClose, visible: open === name })
  return (
    <>
      <FilterSheet
        {...sheet('filter')}
        categories={usedCategories}
        selected={filters.categoryIds}
        onApply={(categoryIds) => onFiltersChange({ ...filters, categoryIds })}
      />
      <SortSheet
        {...sheet('sort')}
        current={sort}
        distanceAvailable={Boolean(userLocation && poiLookup)}
        onSelect={(key) => {
          onSortChange?.(key)
          onClose()
        }}
      />
      <DatePickerSheet
        {...sheet('date')}
        events={list.events}
        currentFilter={filters.date}
        onSelect={(date) => {
          onFiltersChange({ ...filters, date })
          onClose()
        }}
      />
      <SearchSheet {...sheet('search')} query={query} onChangeQuery={onChangeQuery} />
    </>
  )
}
