import { createPlanBucket } from './planBuckets'
import { newPlanItem } from './planItems'
import { parsePlanPayloadFromPrefixResponse } from './planPayload'
import { formatPlanScheduleRail } from './planSchedule'
import { getPlanSteps, type PlanFacts, type PlanMemory } from './planSteps'

const planned = { ...createPlanBucket(), items: [newPlanItem({ type: 'poi', itemId: 'wheel' }, 0)] }
// `planned` has no list of edited items, so all of them count as edited
const plannedAndSaved = { ...planned, edited: [] }
const [CR, MV] = ['user:mara:CR', 'user:mara:MV']

const anna = { userId: 'anna', isAnonymous: true, canSave: false, activeScopeKey: 'user:anna:CR', anonymousUserId: 'anna' }
const mara = { userId: 'mara', isAnonymous: false, canSave: true, activeScopeKey: CR, anonymousUserId: undefined }
const nobody = { ...anna, userId: null }
const annas = { 'user:anna:CR': planned, 'user:anna:MV': planned }
const requested = { [CR]: planned.items, [MV]: planned.items }

type Case = Omit<PlanFacts, 'plan'> & PlanFacts['plan']

// expected steps are written as their values: "sync user:mara:CR 2000" has a delay of 2000 ms
test.each<[string, Partial<Case>, Partial<PlanMemory> & { hasReturned?: boolean }, string[]]>([
  ['does not sync the plan of a guest without an account', anna, {}, []],
  ['moves no plan when the venue changes', { ...anna, venueId: 'MV' }, {}, ['activate user:anna:MV']],
  [
    'moves the plans of all venues into the account at sign-in',
    { ...mara, activeScopeKey: 'user:anna:CR', anonymousUserId: 'anna' },
    {},
    [`activate ${CR}`, `merge user:anna:CR ${CR}`, `merge user:anna:MV ${MV}`, 'remember ', `sync ${CR} 0`],
  ],
  [
    'moves the plans into the account also while no venue is selected',
    { ...mara, venueId: undefined, anonymousUserId: 'anna' },
    {},
    [`merge user:anna:CR ${CR}`, `merge user:anna:MV ${MV}`, 'remember '],
  ],
  [
    'keeps plans on the phone when a session without an account ends',
    { ...nobody, venueId: undefined },
    {},
    ['merge user:anna:CR local:CR', 'merge user:anna:MV local:MV', 'remember '],
  ],
  [
    'moves plans without a session to the next session',
    { ...anna, byScope: { 'local:MV': planned }, anonymousUserId: undefined },
    {},
    ['merge local:MV user:anna:MV', 'remember anna'],
  ],
  [
    'does not show the plan of an account after sign-out',
    { ...nobody, anonymousUserId: undefined, byScope: { [CR]: planned } },
    {},
    ['activate local:CR'],
  ],
  ['syncs a plan when its owner signs in again', { ...mara, byScope: { [CR]: plannedAndSaved } }, {}, [`sync ${CR} 0`]],
  [
    'syncs a plan when the guest returns to it',
    { ...mara, byScope: { [CR]: plannedAndSaved } },
    { scopeKey: CR, hasReturned: true },
    [`sync ${CR} 0`],
  ],
  [
    'syncs edits for other venues than the current one',
    { ...mara, byScope: { [CR]: plannedAndSaved, [MV]: planned } },
    { scopeKey: CR },
    [`sync ${MV} 2000`],
  ],
  ['does not sync the same edit twice', { ...mara, byScope: { [CR]: planned, [MV]: planned } }, { scopeKey: CR, requested }, []],
  ['does not sync edits of another guest', { ...mara, byScope: { [CR]: plannedAndSaved, 'user:otto:CR': planned } }, { scopeKey: CR }, []],
])('%s', (_, now, { hasReturned, ...before }, steps) => {
  const { activeScopeKey, anonymousUserId, byScope = annas, ...guest } = { ...anna, ...now }
  const facts = { venueId: 'CR', ...guest, plan: { activeScopeKey, anonymousUserId, byScope } }
  const taken = getPlanSteps(facts, { requested: {}, ...before }, hasReturned)
  expect(taken.steps.map((step) => Object.values(step).join(' '))).toEqual(steps)
})

const payload = (itemId: string) => ({ version: 1, updatedAt: 1, items: [{ itemId }] })

test.each([
  ['finds the plan in a list', [{ entityId: 'mara-CR-visit-plan', payload: payload('own') }], 'own'],
  ['accepts a plan as a JSON string', { results: [{ id: 'mara-CR-visit-plan', value: JSON.stringify(payload('own')) }] }, 'own'],
  ['accepts a plan with an unknown id', { entities: [{ id: 'x' }, { id: '7', entity: { payload: payload('only') } }] }, 'only'],
  // otherwise it would be saved for this park too
  ['ignores the plan of another park', [{ entityId: 'mara-MV-visit-plan', payload: payload('other') }], undefined],
  [
    'returns no other plan if the one with the right id is invalid',
    [{ entityId: 'mara-CR-visit-plan', payload: { version: 2 } }, { payload: payload('x') }],
    undefined,
  ],
])('when parsing saved plans: %s', (_, reply, itemId) => {
  const found = parsePlanPayloadFromPrefixResponse(reply, 'mara-CR-visit-plan', ['CR', 'MV'])
  expect(found.payload?.items[0]?.itemId).toBe(itemId)
})

test.each([
  ['2026-07-04T00:05:00', { isToday: true, day: '', time: '12:05', meridiem: 'AM' }],
  ['2026-07-11T12:00:00', { isToday: false, day: 'Sat 11', time: '12:00', meridiem: 'PM' }],
  ['soon', undefined],
])('formats the start %s for the edge of a card', (start, rail) => {
  expect(formatPlanScheduleRail(start, new Date('2026-07-04T20:00:00'))).toEqual(rail)
})
