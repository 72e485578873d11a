import { createContext, useContext } from 'react'
import type { SortDirection } from './sortRecords'
import type { Grouping } from './walletLayouts'

export type ViewMode = 'list' | 'grouped'

/** Wallet state and actions for the menu and the park filter. */
export type TicketsAndVouchersContextValue = {
  menuVisible: boolean
  closeMenu: () => void
  /** called once the menu has closed: only then can a sheet open */
  onMenuHidden: () => void
  viewMode: ViewMode
  setViewMode: (mode: ViewMode) => void
  groupBy: Grouping
  setGroupBy: (grouping: Grouping) => void
  sortDir: SortDirection
  setSortDir: (direction: SortDirection) => void
  /** whether the menu offers the park filter */
  showParkFilter: boolean
  /** whether the current tab has fixed sections, so that the menu offers only the park filter */
  sectionsMode: boolean
  /** the parks whose tickets are shown, such as "Cindora", "2 parks" or "All parks" */
  parkSummary: string
  /** makes the park filter open once the menu has closed; call `closeMenu` too */
  requestParkFilter: () => void
  /** whether the park filter is open */
  sheetVisible: boolean
  closeParkFilterSheet: () => void
  /** parks that the guest can select */
  sites: { id: string; name: string }[]
  /** empty means all parks */
  selectedSites: string[]
  toggleSite: (venueId: string) => void
  clearSites: () => void
}

const TicketsAndVouchersContext = createContext<TicketsAndVouchersContextValue | undefined>(undefined)

export const TicketsAndVouchersProvider = TicketsAndVouchersContext.Provider

export function useTicketsAndVouchersContext(): TicketsAndVouchersContextValue {
  const value = useContext(TicketsAndVouchersContext)
  if (!value) throw new Error('useTicketsAndVouchersContext must be used within TicketsAndVouchersProvider')
  return value
}
