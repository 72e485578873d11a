import { openInTabs } from '@core/ui/navigation/openInTabs'

/** Opens the park guide with the rides that can be reserved first. Without a category, it lists all places. */
export const openRideList = (categoryId?: string) =>
  openInTabs('Tipboard', { screen: 'TipboardScreen', params: { categoryId, sortKey: 'fastTrack' } })
