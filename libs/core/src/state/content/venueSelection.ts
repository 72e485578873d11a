import type { RootState } from '@core/frame/start/createAppStore'
import { type BrevantHeadlessConfig, selectAppId, selectBrandVenueId } from '@core/state/store/app'
import { sliceModule } from '@core/state/store/sliceModule'
import type { TipboardConfig } from '@guide'
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { ImageSourcePropType } from 'react-native'

export type WebMapVenueConfig = {
  webAppUrl: string
  launchParams: Record<string, string>
  /** the map works offline */
  offlineCapable: boolean
}

export type MirvaloVenueConfig = {
  /** the wallet shows the passes of the virtual queue; the queue itself does not need this */
  fastTrackEnabled?: boolean
  /** the park guide's category for rides, such as "RIDESZANO_CR" */
  orqAttractionsCategory?: string
  /** version 1 of the service, which only lists rides */
  tandriApiUrl?: string
  tandriV2ApiUrl?: string
  tandriV2ClientId?: string
  /** the shop for passes; ignored if `tandriStoreV2Url` is set */
  tandriStoreUrl?: string
  tandriStoreV2Url?: string
}

/** A venue as the build configures it. The platform's data about it is in the slice `venue`. */
export type VenueDescriptor = {
  venueId: string
  /** key in the brand registry */
  brandId: string
  name: string
  /** sent when the guest deletes their account */
  contentVersion?: string
  icon?: ImageSourcePropType
  /** an event held inside a park */
  isVirtual?: boolean
  /** the park of an event venue, which inherits the park's `mirvalo` and `brevantHeadless` unless it has its own */
  parentVenueId?: string
  /** a label on the venue's card and in the venue menu, such as "EVENT" */
  switcherTag?: string
  switcherSubtitle?: string
  switcherRowBackgroundColour?: string
  selectionCard?: {
    /** not read by the core */
    subtitle?: string
    description?: string
    /** in the venue menu, if the venue has no `icon`; the card does not show it */
    logo?: ImageSourcePropType
    logoContainerColour?: string
    backgroundColor?: string
    /** not read by the core */
    heroImage?: ImageSourcePropType
  }
  /** the guest can call the ski patrol */
  patrolActive?: boolean
  avatarBaseUrl?: string
  /** longitude and latitude in degrees */
  venueLocation?: [number, number]
  map?: WebMapVenueConfig
  tipboard?: TipboardConfig
  mirvalo?: MirvaloVenueConfig
  brevantHeadless?: BrevantHeadlessConfig
}

export type VenueSelectionState = {
  /** null at the brand level */
  selectedVenue: VenueDescriptor | null
  availableVenues: VenueDescriptor[]
}

const initialState: VenueSelectionState = { selectedVenue: null, availableVenues: [] }

const slice = createSlice({
  name: 'venueSelection',
  initialState,
  reducers: {
    setSelectedVenue: (state, { payload }: PayloadAction<VenueDescriptor>) => {
      state.selectedVenue = payload
    },
    clearSelectedVenue: (state) => {
      state.selectedVenue = null
    },
    setAvailableVenues: (state, { payload }: PayloadAction<VenueDescriptor[]>) => {
      state.availableVenues = payload
    },
  },
})

export const { setSelectedVenue, clearSelectedVenue, setAvailableVenues } = slice.actions

const none: VenueDescriptor[] = []

export const selectSelectedVenue = (state: RootState) => state.venueSelection.selectedVenue
export const selectAvailableVenues = (state: RootState) => state.venueSelection.availableVenues ?? none
export const selectAvailableVenue = (state: RootState, id?: string) => selectAvailableVenues(state).find(({ venueId }) => venueId === id)
export const selectCoreVenues = createSelector(selectAvailableVenues, (venues) => venues.filter((venue) => !venue.isVirtual))
export const selectVenueId = (state: RootState) => selectSelectedVenue(state)?.venueId
export const selectAvatarBaseUrl = (state: RootState) => selectSelectedVenue(state)?.avatarBaseUrl
export const selectVenueLocation = (state: RootState) => selectSelectedVenue(state)?.venueLocation
export const selectWebMapVenueConfig = (state: RootState) => selectSelectedVenue(state)?.map
export const selectPatrolActive = (state: RootState) => selectSelectedVenue(state)?.patrolActive

/** The venue whose content the app loads and shows. At the brand level, this is the id of the brand's own venue, or else the app's id. */
export const selectActiveVenueId = (state: RootState): string => selectVenueId(state) ?? selectBrandVenueId(state) ?? selectAppId(state)

// not persisted: an app with several venues always starts at the brand level
export default sliceModule('venueSelection', slice.reducer, { only: [] })
