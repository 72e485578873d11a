import type { RootState } from '@core/frame/start/createAppStore'
import { selectAvailableVenues, selectVenueId } from '@core/state/content/venueSelection'
import { selectAuthUserId } from '@core/state/session/auth'
import { getData, postData, putData } from '@core/state/session/fetchJson'
import { getErrorStatus, orqApiHeaders, requestWithAuthRetry } from '@core/state/session/gateway'
import { selectBaseUrl } from '@core/state/store/app'
import { describeFailure } from '@core/state/store/describeFailure'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit'
import {
  buildPlanScopeKey,
  ensurePlanBucket,
  getPlanBucket,
  initialPlanState,
  PENDING_PLAN_SCOPE_KEY,
  type PlanBucket,
  type PlanState,
  partsOfScope,
} from './planBuckets'
import { isSameItem, mergePlanItems, newPlanItem, type PlanItem, renumbered } from './planItems'
import { buildPlanPayload, getPlanEntityId, PLAN_ENTITY_TYPE, type PlanPayload, parsePlanPayloadFromPrefixResponse } from './planPayload'
import { restoredBucket } from './restoredPlans'

/** A page with the plan has been opened: what could not be had before is asked for again. */
export const planOpened = createAction('plan/opened')

type Scoped = { scopeKey: string }

/** Sends one request for the guest whose plan it is. Once another one uses the phone, nobody's plan is touched. */
function request<Reply>(api: StoreApi, { scopeKey }: Scoped, label: string, send: (url: string, headers: Record<string, string>) => Reply) {
  const scope = partsOfScope(scopeKey)
  return requestWithAuthRetry({
    getState: api.getState,
    dispatch: api.dispatch,
    requestLabel: `User-data-service ${label} request`,
    runRequest: async (state) => {
      if (!scope || selectAuthUserId(state) !== scope.userId) throw new Error('This is the plan of another guest')
      return send(`${selectBaseUrl(state)}/v1/userdata/${PLAN_ENTITY_TYPE}`, orqApiHeaders(state))
    },
  })
}

/** The plan that the platform keeps, nothing where it keeps none. */
async function readPlan(api: StoreApi, scoped: Scoped, isExactly = false): Promise<PlanPayload | undefined> {
  const scope = partsOfScope(scoped.scopeKey)
  if (!scope) return undefined
  const reply = await request(api, scoped, 'fetch', (url, headers) =>
    getData(`${url}/prefix/${encodeURIComponent(scope.userId)}`, headers),
  ).catch((error) => {
    if (getErrorStatus(error) === 404) return []
    throw error
  })
  const elsewhere = selectAvailableVenues(api.getState()).map(({ venueId }) => venueId)
  const found = parsePlanPayloadFromPrefixResponse(reply, getPlanEntityId(scope), elsewhere)
  // taken for "no plan", it would cost the guest the one that is there
  if (!found.payload && typeof reply === 'string' && reply) throw new Error('The answer is no list of plans')
  return isExactly && found.usedFallbackMatch ? undefined : found.payload
}

type Read = Scoped & { payload?: PlanPayload }

export const fetchPlanFromUserDataServiceAsync = createAppAsyncThunk<Read, Scoped>('plan/fetchFromUserDataService', async (scoped, api) => {
  try {
    return { ...scoped, payload: await readPlan(api, scoped) }
  } catch (error) {
    console.log('[Plan] Failed to fetch user plan from user-data-service', describeFailure(error))
    throw error
  }
})

async function writePlan(api: StoreApi, scoped: Scoped, payload: PlanPayload) {
  const entityId = getPlanEntityId(partsOfScope(scoped.scopeKey)!)
  const path = `/${encodeURIComponent(entityId)}`
  try {
    await request(api, scoped, 'update', (url, headers) => putData(url + path, payload, headers))
  } catch (error) {
    if (getErrorStatus(error) !== 404) throw error
    await request(api, scoped, 'create', (url, headers) => postData(url + path, payload, headers))
  }
}

type Synced = Scoped & { written: PlanPayload; payload: PlanPayload }

/** Writes the plan, and takes what the platform has made of it. */
export const syncPlanWithUserDataServiceAsync = createAppAsyncThunk<Synced, Scoped>('plan/syncWithUserDataService', async (scoped, api) => {
  const written = buildPlanPayload(getPlanBucket(api.getState().plan, scoped.scopeKey))
  try {
    await writePlan(api, scoped, written)
  } catch (error) {
    console.log('[Plan] Failed to update user plan', describeFailure(error))
    throw error
  }
  const read = await readPlan(api, scoped, true).catch((error) => {
    console.log('[Plan] Failed to refresh user plan after update', describeFailure(error))
    return undefined
  })
  return { ...scoped, written, payload: read ?? written }
})

/** Another phone may have written since this one did. What it has taken out comes back only if the guest has changed the plan here, too. */
function takeSaved(bucket: PlanBucket, { items, updatedAt }: PlanPayload) {
  if (updatedAt === bucket.savedAt) return
  const isOwn = bucket.isChanged || !bucket.savedAt
  const { items: merged, didMerge } = mergePlanItems(items, isOwn ? bucket.items : [])
  Object.assign(bucket, { items: merged, isChanged: didMerge, savedAt: updatedAt })
}

const slice = createSlice({
  name: 'plan',
  initialState: initialPlanState,
  reducers: {
    setActivePlanScope: (state, { payload: scopeKey = PENDING_PLAN_SCOPE_KEY }: PayloadAction<string | undefined>) => {
      const { byScope, legacyBucket, activeScopeKey } = state
      const pending = activeScopeKey === PENDING_PLAN_SCOPE_KEY ? byScope[PENDING_PLAN_SCOPE_KEY] : undefined
      if (scopeKey !== activeScopeKey && !byScope[scopeKey]) {
        if (legacyBucket) {
          byScope[scopeKey] = restoredBucket(legacyBucket)
          state.legacyBucket = null
        } else if (pending) {
          byScope[scopeKey] = pending
          delete byScope[PENDING_PLAN_SCOPE_KEY]
        }
      }
      ensurePlanBucket(state, scopeKey)
      state.activeScopeKey = scopeKey
    },
    addToPlan: (state, { payload }: PayloadAction<Pick<PlanItem, 'type' | 'itemId'>>) =>
      change(state, (items) => (items.some((item) => isSameItem(item, payload)) ? items : [...items, newPlanItem(payload, items.length)])),
    removeFromPlan: (state, { payload: id }: PayloadAction<string>) => change(state, (items) => items.filter((item) => item.id !== id)),
    reorderPlan: (state, { payload: { fromIndex, toIndex } }: PayloadAction<{ fromIndex: number; toIndex: number }>) =>
      change(state, (items) => {
        const item = items[fromIndex]
        return item && items[toIndex] ? items.toSpliced(fromIndex, 1).toSpliced(toIndex, 0, item) : items
      }),
    toggleComplete: (state, { payload: id }: PayloadAction<string>) =>
      change(state, (items) => items.map((item) => (item.id === id ? { ...item, completed: !item.completed } : item))),
    clearPlan: (state) => change(state, () => []),
    mergePlanScopes: (state, { payload }: PayloadAction<{ sourceScopeKey: string; targetScopeKey: string }>) => {
      const { sourceScopeKey, targetScopeKey } = payload
      const source = state.byScope[sourceScopeKey]
      if (!source || sourceScopeKey === targetScopeKey) return
      const target = ensurePlanBucket(state, targetScopeKey)
      const { items, didMerge } = mergePlanItems(target.items, source.items)
      Object.assign(target, { items, isChanged: target.isChanged || didMerge })
      delete state.byScope[sourceScopeKey]
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchPlanFromUserDataServiceAsync.pending, (state) => {
        state.isLoading = true
        state.error = null
      })
      .addCase(fetchPlanFromUserDataServiceAsync.fulfilled, (state, { payload: { scopeKey, payload } }) => {
        state.isLoading = false
        const bucket = ensurePlanBucket(state, scopeKey)
        bucket.hasFetchedFromServer = true
        if (!payload) {
          bucket.isChanged = bucket.items.length > 0
          return
        }
        takeSaved(bucket, payload)
        bucket.lastSynced = Date.now()
      })
      .addCase(fetchPlanFromUserDataServiceAsync.rejected, (state, { error }) => {
        state.isLoading = false
        state.error = error.message || 'Failed to fetch plan'
      })
      .addCase(syncPlanWithUserDataServiceAsync.pending, (state) => {
        state.isSyncing = true
      })
      .addCase(syncPlanWithUserDataServiceAsync.fulfilled, (state, { payload: { scopeKey, written, payload } }) => {
        state.isSyncing = false
        const bucket = ensurePlanBucket(state, scopeKey)
        bucket.lastSynced = Date.now()
        bucket.savedAt = written.updatedAt
        // what the guest has changed meanwhile is newer than all that comes back
        if (JSON.stringify(bucket.items) !== JSON.stringify(written.items)) return
        bucket.isChanged = false
        bucket.items = payload.items
        bucket.savedAt = payload.updatedAt
      })
      .addCase(syncPlanWithUserDataServiceAsync.rejected, (state) => {
        state.isSyncing = false
      }),
})

function change(state: PlanState, edit: (items: PlanItem[]) => PlanItem[]) {
  const bucket = ensurePlanBucket(state, state.activeScopeKey)
  const items = edit(bucket.items)
  if (items === bucket.items) return
  bucket.items = renumbered(items)
  bucket.isChanged = true
}

export const { setActivePlanScope, addToPlan, removeFromPlan, reorderPlan, toggleComplete, clearPlan, mergePlanScopes } = slice.actions

export const selectCurrentPlanScopeKey = (state: RootState): string =>
  buildPlanScopeKey(selectAuthUserId(state), selectVenueId(state)) ?? state.plan.activeScopeKey

const selectBucket = (state: RootState) => getPlanBucket(state.plan, selectCurrentPlanScopeKey(state))

export const selectPlanItems = (state: RootState) => selectBucket(state).items
export const selectPlanItemCount = (state: RootState) => selectPlanItems(state).length
export const selectPlanHasFetchedFromServer = (state: RootState) => selectBucket(state).hasFetchedFromServer
export const selectPlanError = (state: RootState) => state.plan.error

export const planReducer = slice.reducer
