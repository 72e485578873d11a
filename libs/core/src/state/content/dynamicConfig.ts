import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { selectAppFeatures } from '@core/state/store/app'
import { recordOf } from '@core/state/store/decoders'
import { describeFailure } from '@core/state/store/describeFailure'
import { hasFeature } from '@core/state/store/features'
import { retries } from '@core/state/store/retries'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { markRequested } from '@core/state/time/dataAge'
import { createSlice } from '@reduxjs/toolkit'
import {
  type CmsDocuments,
  decodeHomeScreenOrders,
  decodeStores,
  decodeVenueSwitches,
  type HomeScreenOrder,
  loadCmsDocument,
  type StoreEntry,
  type VenueLevelConfig,
} from './cmsDocument'
import { selectActiveVenueId } from './venueSelection'

/** Feature switches and other settings of the app and of single venues. */
type Switches = CmsDocuments['config']

/** The customer's remote settings from the CMS. They stay valid until newer ones have loaded. */
export type DynamicConfigState = {
  homeScreenOrder: HomeScreenOrder[] | null
  /** undefined until the first request has succeeded or failed */
  storeConfigs?: StoreEntry[]
  appLevelConfig?: Switches['app_config']
  venueLevelConfigs?: Switches['venues']
}

const initialState: DynamicConfigState = { homeScreenOrder: null }

async function loadDocument<Name extends keyof CmsDocuments>({ getState, dispatch }: StoreApi, name: Name, action: string) {
  markRequested('config')
  const { app } = getState()
  try {
    const document = await loadCmsDocument(app, name)
    retries.cancel(name)
    return document
  } catch (error) {
    retries.schedule(name, () => dispatch(thunks[name]()))
    const { cmsBaseURL, customerId, appId } = app
    console.error(`[dynamicConfig] ${action} FAILED`, { cmsBaseURL, customerId, appId, error: describeFailure(error) })
    throw error
  }
}

export const fetchHomeScreenOrderAsync = createAppAsyncThunk<HomeScreenOrder[], void>(
  'dynamicConfig/fetchHomeScreenOrder',
  async (_, api) => decodeHomeScreenOrders((await loadDocument(api, 'home-screen-order', 'fetchHomeScreenOrder')).venues) ?? [],
)

export const fetchStoreConfigAsync = createAppAsyncThunk<StoreEntry[], void>(
  'dynamicConfig/fetchStoreConfig',
  async (_, api) => decodeStores((await loadDocument(api, 'store', 'fetchStoreConfig')).venues) ?? [],
)

type FetchedSwitches = { appConfigData?: Switches['app_config']; venueLevelConfigs?: Switches['venues'] }

/** Never rejects: if the request fails, the switches keep their values. */
export const fetchParametersAsync = createAppAsyncThunk<FetchedSwitches, void>('dynamicConfig/fetchParameters', async (_, api) => {
  const config: Switches = await loadDocument(api, 'config', 'fetchParameters').catch(() => ({}))
  return { appConfigData: config.app_config, venueLevelConfigs: decodeVenueSwitches(config.venues) }
})

const thunks: Record<keyof CmsDocuments, () => Parameters<AppDispatch>[0]> = {
  'home-screen-order': fetchHomeScreenOrderAsync,
  store: fetchStoreConfigAsync,
  config: fetchParametersAsync,
}

/** Loads all settings from the CMS. They do not depend on the session, so a new one does not reload them. */
export function loadSettings({ dispatch, getState }: StoreApi): Promise<unknown>[] {
  if (!hasFeature('APP_CONFIG', selectAppFeatures(getState()))) return []
  return [dispatch(fetchHomeScreenOrderAsync()), dispatch(fetchStoreConfigAsync()), dispatch(fetchParametersAsync())]
}

const slice = createSlice({
  name: 'dynamicConfig',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(fetchHomeScreenOrderAsync.fulfilled, (state, { payload }) => {
        state.homeScreenOrder = payload
      })
      .addCase(fetchStoreConfigAsync.fulfilled, (state, { payload }) => {
        state.storeConfigs = payload
      })
      .addCase(fetchStoreConfigAsync.rejected, (state) => {
        state.storeConfigs ??= []
      })
      .addCase(fetchParametersAsync.fulfilled, (state, { payload: { appConfigData, venueLevelConfigs } }) => {
        if (appConfigData) state.appLevelConfig = appConfigData
        if (venueLevelConfigs) state.venueLevelConfigs = venueLevelConfigs
      })
  },
})

export const selectDynamicConfig = (state: RootState) => state.dynamicConfig

const findOfVenue = <Entry extends { venueId: string }>(entries: Entry[] | null | undefined, venueId: string) =>
  entries?.find((entry) => entry.venueId === venueId)

// switches of the whole app
const selectAppSwitches = (state: RootState): NonNullable<Switches['app_config']> => state.dynamicConfig.appLevelConfig ?? {}

/** For customers' own screens: the core's screens offer the login regardless of this switch. */
export const selectShowLoginSignUp = (state: RootState) => selectAppSwitches(state).enable_login ?? false
export const selectShowAccountDeletion = (state: RootState) => selectAppSwitches(state).enable_account_deletion ?? false
export const selectShowAccountEditing = (state: RootState) =>
  selectAppSwitches(state).enable_account_editing ?? hasFeature('EDIT_ACCOUNT', selectAppFeatures(state))
export const selectFloatingTabBarOverride = (state: RootState) => selectAppSwitches(state).floating_tab_bar ?? undefined
export const selectEntitlementExpiryGracePeriodInDays = (state: RootState) => selectAppSwitches(state).entitlement_expiry_grace_period ?? 10
/** Always off: there is no setting for it. */
export const selectShowTicketModule = () => false

// switches of the active venue
const selectVenueSwitches = (state: RootState): Partial<VenueLevelConfig> =>
  findOfVenue(state.dynamicConfig.venueLevelConfigs, selectActiveVenueId(state)) ?? {}

export const selectShowPlanMode = (state: RootState) =>
  hasFeature('PLAN', selectAppFeatures(state)) && (selectVenueSwitches(state).show_plan_mode ?? false)
export const selectShowEventsInOverflow = (state: RootState) => selectVenueSwitches(state).show_events_in_overflow ?? false
/** Whether the venue has trail tracking. Despite its name, this does not affect the profile. */
export const selectShowVevededuOnProfile = (state: RootState) => selectVenueSwitches(state).enable_vev_ededu ?? false
export const selectFeatureMapTypeSelector = (state: RootState) => selectVenueSwitches(state).show_multi_select ?? false
export const selectTrailMapURLSelector = (state: RootState) => selectVenueSwitches(state).trail_map_url ?? ''
export const selectStoreData = (state: RootState) => findOfVenue(state.dynamicConfig.storeConfigs, selectActiveVenueId(state))?.store
export const selectIsStoreConfigPending = ({ app, dynamicConfig }: RootState) =>
  !dynamicConfig.storeConfigs && hasFeature('APP_CONFIG', app.features)

const decodeStored = recordOf<DynamicConfigState>({
  homeScreenOrder: decodeHomeScreenOrders,
  storeConfigs: decodeStores,
  venueLevelConfigs: decodeVenueSwitches,
})

export default sliceModule('dynamicConfig', slice.reducer, { decode: decodeStored })
