import type { RootState } from '@core/frame/start/createAppStore'
import { selectVenueId } from '@core/state/content/venueSelection'
import { selectAuthMode, selectAuthUserId } from '@core/state/session/auth'
import { selectIsOnline } from '@core/state/session/connectivity'
import { startAppListening } from '@core/state/store/listeners'
import { sliceModule } from '@core/state/store/sliceModule'
import type { StoreApi } from '@core/state/store/store'
import {
  fetchPlanFromUserDataServiceAsync,
  mergePlanScopes,
  planOpened,
  planReducer,
  selectCurrentPlanScopeKey,
  setActivePlanScope,
  syncPlanWithUserDataServiceAsync,
} from './plan'
import { getPlanBucket } from './planBuckets'
import { type PlanEvent, type PlanFacts, type PlanMemory, type PlanStep, takePlanSteps } from './planSteps'
import { migratePersistedPlanState } from './restoredPlans'

function factsOf(state: RootState): PlanFacts {
  const { items, isChanged = false } = getPlanBucket(state.plan, selectCurrentPlanScopeKey(state))
  const isAnonymous = selectAuthMode(state) === 'anonymous'
  return {
    userId: selectAuthUserId(state),
    isAnonymous,
    canSave: !isAnonymous && Boolean(state.auth.token?.accessToken),
    isOnline: selectIsOnline(state),
    venueId: selectVenueId(state),
    activeScopeKey: state.plan.activeScopeKey,
    scopes: Object.keys(state.plan.byScope),
    items,
    isChanged,
  }
}

const watched = ({ auth, plan, venueSelection, connectivity }: RootState) => [auth, plan, venueSelection, connectivity]

/** Once for the whole app, so that an edit is written from whatever screen it was made on, and never twice. */
function keepPlansInStep() {
  let memory: PlanMemory | undefined
  const due = new Map<string, ReturnType<typeof setTimeout>>()
  let writing: Promise<unknown> = Promise.resolve()

  function look(api: StoreApi, event?: PlanEvent) {
    const facts = factsOf(api.getState())
    const taken = takePlanSteps(facts, memory ?? { ...facts, answers: {}, sent: {} }, event)
    // what follows from a step comes by here before the next one is taken
    memory = taken.memory
    for (const step of taken.steps) take(api, step)
  }

  function take(api: StoreApi, step: PlanStep) {
    if (step.kind === 'activate') api.dispatch(setActivePlanScope(step.scopeKey))
    else if (step.kind === 'merge') api.dispatch(mergePlanScopes(step))
    else if (step.kind === 'read') read(api, step.scopeKey)
    else {
      clearTimeout(due.get(step.scopeKey))
      due.set(step.scopeKey, setTimeout(write, step.after, api, step.scopeKey))
    }
  }

  async function read(api: StoreApi, scopeKey: string) {
    const { items } = factsOf(api.getState())
    const result = await api.dispatch(fetchPlanFromUserDataServiceAsync({ scopeKey }))
    if (memory) memory.answers[scopeKey] = fetchPlanFromUserDataServiceAsync.fulfilled.match(result) ? 'answered' : items
    look(api, 'answered')
  }

  function write(api: StoreApi, scopeKey: string) {
    due.delete(scopeKey)
    // one that overtook the one before would be overwritten by it
    writing = writing.then(() => api.dispatch(syncPlanWithUserDataServiceAsync({ scopeKey })))
  }

  startAppListening({
    predicate: (action, after, before) =>
      planOpened.match(action) || watched(after).some((member, index) => member !== watched(before)[index]),
    effect: (action, { dispatch, getState }) => look({ dispatch, getState }, planOpened.match(action) ? 'opened' : undefined),
  })
}

export default sliceModule(
  'plan',
  planReducer,
  { allBut: ['isLoading', 'isSyncing', 'error'], version: 1, migrate: migratePersistedPlanState },
  keepPlansInStep,
)
