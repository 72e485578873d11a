import { openInTabs } from '@core/ui/navigation/openInTabs'

/** Opens the park guide, with reservable rides at the top. Without a category, it lists all places. */
export const openRideList = (categoryId?: string) =>
  openInTabs('Tipboard', { screen: 'TipboardScreen', params: { categoryId, sortKey: 'fastTrack' } })
