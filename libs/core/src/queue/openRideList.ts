import { openInTabs } from '@core/ui/navigation/openInTabs'

/** The venue's rides, those first that the queue has a time for. */
export const openRideList = (categoryId?: string) =>
  openInTabs('Tipboard', { screen: 'TipboardScreen', params: { categoryId, sortKey: 'fastTrack' } })
