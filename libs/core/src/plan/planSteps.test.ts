import { createPlanBucket } from './planBuckets'
import { newPlanItem } from './planItems'
import { parsePlanPayloadFromPrefixResponse } from './planPayload'
import { formatPlanScheduleRail } from './planSchedule'
import { type PlanFacts, type PlanMemory, takePlanSteps } from './planSteps'

const planned = { ...createPlanBucket(), items: [newPlanItem({ type: 'poi', itemId: 'wheel' }, 0)] }
const inStep = { ...planned, edited: [] }
const [CR, MV] = ['user:mara:CR', 'user:mara:MV']

const anna = { userId: 'anna', isAnonymous: true, canSave: false, activeScopeKey: 'user:anna:CR', anonymousUserId: 'anna' }
const mara = { userId: 'mara', isAnonymous: false, canSave: true, activeScopeKey: CR, anonymousUserId: undefined }
const nobody = { ...anna, userId: null }
const annas = { 'user:anna:CR': planned, 'user:anna:MV': planned }
const sent = { [CR]: planned.items, [MV]: planned.items }

type Case = Omit<PlanFacts, 'plan'> & PlanFacts['plan']

test.each<[string, Partial<Case>, Partial<PlanMemory> & { isBack?: boolean }, string[]]>([
  ['a guest without an account plans on the phone alone', anna, {}, []],
  ['a look into another park takes nothing along', { ...anna, venueId: 'MV' }, {}, ['activate user:anna:MV']],
  [
    'who signs in takes the plans of all parks along',
    { ...mara, activeScopeKey: 'user:anna:CR', anonymousUserId: 'anna' },
    {},
    [`activate ${CR}`, `merge user:anna:CR ${CR}`, `merge user:anna:MV ${MV}`, 'remember ', `sync ${CR} 0`],
  ],
  [
    'also at the choice of a park',
    { ...mara, venueId: undefined, anonymousUserId: 'anna' },
    {},
    [`merge user:anna:CR ${CR}`, `merge user:anna:MV ${MV}`, 'remember '],
  ],
  [
    'plans wait on the phone when a session without an account has ended',
    { ...nobody, venueId: undefined },
    {},
    ['merge user:anna:CR local:CR', 'merge user:anna:MV local:MV', 'remember '],
  ],
  [
    'and go on into the next one',
    { ...anna, byScope: { 'local:MV': planned }, anonymousUserId: undefined },
    {},
    ['merge local:MV user:anna:MV', 'remember anna'],
  ],
  ['who signs out leaves his plan', { ...nobody, anonymousUserId: undefined, byScope: { [CR]: planned } }, {}, ['activate local:CR']],
  ['who comes back is asked for anew', { ...mara, byScope: { [CR]: inStep } }, {}, [`sync ${CR} 0`]],
  ['so is who looks again', { ...mara, byScope: { [CR]: inStep } }, { scopeKey: CR, isBack: true }, [`sync ${CR} 0`]],
  [
    'an edit is written, whatever park is in front',
    { ...mara, byScope: { [CR]: inStep, [MV]: planned } },
    { scopeKey: CR },
    [`sync ${MV} 2000`],
  ],
  ['but not twice', { ...mara, byScope: { [CR]: planned, [MV]: planned } }, { scopeKey: CR, sent }, []],
  ['and not for another guest', { ...mara, byScope: { [CR]: inStep, 'user:otto:CR': planned } }, { scopeKey: CR }, []],
])('%s', (_, now, { isBack, ...before }, steps) => {
  const { activeScopeKey, anonymousUserId, byScope = annas, ...guest } = { ...anna, ...now }
  const facts = { venueId: 'CR', ...guest, plan: { activeScopeKey, anonymousUserId, byScope } }
  const taken = takePlanSteps(facts, { sent: {}, ...before }, isBack)
  expect(taken.steps.map((step) => Object.values(step).join(' '))).toEqual(steps)
})

const payload = (itemId: string) => ({ version: 1, updatedAt: 1, items: [{ itemId }] })

test.each([
  ['a list', [{ entityId: 'mara-CR-visit-plan', payload: payload('own') }], 'own'],
  ['the text of a plan', { results: [{ id: 'mara-CR-visit-plan', value: JSON.stringify(payload('own')) }] }, 'own'],
  ['other ids', { entities: [{ id: 'x' }, { id: '7', entity: { payload: payload('only') } }] }, 'only'],
  // it would end up in this park for good
  ['the plan of another park', [{ entityId: 'mara-MV-visit-plan', payload: payload('other') }], undefined],
  ['nothing readable in its place', [{ entityId: 'mara-CR-visit-plan', payload: { version: 2 } }, { payload: payload('x') }], undefined],
])('of what the platform keeps, %s', (_, reply, itemId) => {
  const found = parsePlanPayloadFromPrefixResponse(reply, 'mara-CR-visit-plan', ['CR', 'MV'])
  expect(found.payload?.items[0]?.itemId).toBe(itemId)
})

test.each([
  ['2026-07-04T00:05:00', { isToday: true, day: '', time: '12:05', meridiem: 'AM' }],
  ['2026-07-11T12:00:00', { isToday: false, day: 'Sat 11', time: '12:00', meridiem: 'PM' }],
  ['soon', undefined],
])('a card shows %s at its edge', (start, rail) => {
  expect(formatPlanScheduleRail(start, new Date('2026-07-04T20:00:00'))).toEqual(rail)
})
