import type { RootState } from '@core/frame/start/createAppStore'
import {
  assertNotEmptyReply,
  createVenueThunk,
  ensureVenueEntry,
  reloadOnVenueChange,
  selectActiveEntry,
  type VenueScoped,
} from '@core/state/content/venueScoped'
import { getData } from '@core/state/session/fetchJson'
import { selectBaseUrl, selectCustomerId } from '@core/state/store/app'
import { mapOf, recordOf } from '@core/state/store/decoders'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSlice } from '@reduxjs/toolkit'

/** The shop's products as received from the platform. The core does not read their content. */
type ProductEntry = { products?: unknown }

const empty: ProductEntry = {}
const initialState: VenueScoped<ProductEntry> = { venueDataMap: {} }

export const fetchProductDataAsync = createVenueThunk('product/fetch', 'products', async (venueId, { getState }) => {
  const state = getState()
  const headers = { xCustomerID: selectCustomerId(state), Authorization: `Bearer ${state.auth.token?.accessToken}` }
  const products = await getData(`${selectBaseUrl(state)}/rest/commerce/${encodeURIComponent(venueId)}/products/all`, headers)
  return { products: products === undefined ? undefined : assertNotEmptyReply(products) }
})

const slice = createSlice({
  name: 'product',
  initialState,
  reducers: {
    clearProducts: (state) => {
      state.venueDataMap = {}
    },
  },
  extraReducers: (builder) => {
    builder.addCase(fetchProductDataAsync.fulfilled, (state, { payload: { venueId, products } }) => {
      const entry = ensureVenueEntry(state, venueId, empty)
      if (products !== undefined) entry.products = products
    })
  },
})

export const { clearProducts } = slice.actions

const selectEntry = selectActiveEntry((state: RootState) => state.product, empty)

export const selectProductList = (state: RootState) => selectEntry(state).products

const decodeStored = recordOf<typeof initialState>({ venueDataMap: mapOf(recordOf({})) })

export default sliceModule('product', slice.reducer, { decode: decodeStored }, () => {
  reloadOnVenueChange(fetchProductDataAsync, 'STORE')
})
