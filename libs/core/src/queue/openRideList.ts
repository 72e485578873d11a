import { openInTabs } from '@core/ui/navigation/openInTabs'

/** Opens the venue's rides, with those that can be reserved first. */
export const openRideList = (categoryId?: string) =>
  openInTabs('Tipboard', { screen: 'TipboardScreen', params: { categoryId, sortKey: 'fastTrack' } })
