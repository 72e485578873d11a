import type { RootState } from '@core/frame/start/createAppStore'
import { entryOf, reloadWithVenue, selectActiveEntry, type VenueScoped } from '@core/state/content/venueScoped'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { getData } from '@core/state/session/fetchJson'
import { selectBaseUrl, selectCustomerId } from '@core/state/store/app'
import { oneFlight } from '@core/state/store/oneFlight'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { createSlice } from '@reduxjs/toolkit'

/** The shop's products as the platform sent them; nobody here looks inside. */
type ProductEntry = { products?: unknown }
type Fetched = ProductEntry & { venueId: string }

const empty: ProductEntry = {}
const initialState: VenueScoped<ProductEntry> = { venueDataMap: {} }

/** A failed request brings nothing, and the venue's last products stay. */
export const fetchProductDataAsync = createAppAsyncThunk<Fetched, void>('product/fetch', async (_, { getState }) => {
  const state = getState()
  const venueId = selectActiveVenueId(state)
  if (!venueId) throw new Error("can't fetch products w/o venue id set")

  const headers = { xCustomerID: selectCustomerId(state), Authorization: `Bearer ${state.auth.token?.accessToken}` }
  try {
    return {
      venueId,
      products: await oneFlight(`products of ${venueId}`, () =>
        getData(`${selectBaseUrl(state)}/rest/commerce/${encodeURIComponent(venueId)}/products/all`, headers),
      ),
    }
  } catch (error) {
    console.warn('[product] fetch failed', error instanceof Error ? error.message : error)
    return { venueId }
  }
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
      const entry = entryOf(state, venueId, empty)
      if (products !== undefined) entry.products = products
    })
  },
})

export const { clearProducts } = slice.actions

const selectEntry = selectActiveEntry((state: RootState) => state.product, empty)

export const selectProductList = (state: RootState) => selectEntry(state).products

export default sliceModule('product', slice.reducer, {}, () => {
  reloadWithVenue(fetchProductDataAsync, 'STORE')
})
