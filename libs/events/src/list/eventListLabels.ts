export const DEFAULT_EVENT_LIST_LABELS = {
  events: 'Events',
  allEvents: 'All Events',
  noEvents: 'No events match your filters.',
  sortBy: 'Sort by',
  sortDate: 'Date',
  sortAlphabet: 'Alphabet',
  sortDistance: 'Distance',
  filterTitle: 'Filter Events',
  category: 'Category',
  date: 'Date',
  today: 'Today',
  tomorrow: 'Tomorrow',
  specificDateTime: 'Specific date & time',
  distance: 'Distance',
  showResults: (count: number) => `Show ${count} Result${count === 1 ? '' : 's'}`,
  resetFilters: 'Reset Filters',
  tickets: 'Tickets',
  loadMore: 'Load more events',
}

export type EventListLabels = typeof DEFAULT_EVENT_LIST_LABELS

export const resolveEventListLabels = (labels?: Partial<EventListLabels>): EventListLabels => ({ ...DEFAULT_EVENT_LIST_LABELS, ...labels })
