import { newPlanItem } from './planItems'
import { parsePlanPayloadFromPrefixResponse } from './planPayload'
import { formatPlanScheduleRail } from './planSchedule'
import { type PlanFacts, type PlanMemory, takePlanSteps } from './planSteps'

const item = newPlanItem({ type: 'poi', itemId: 'wheel' }, 0)
const facts: PlanFacts = {
  userId: 'anna',
  isAnonymous: true,
  canSave: false,
  isOnline: true,
  venueId: 'CR',
  activeScopeKey: 'user:anna:CR',
  scopes: ['user:anna:CR', 'user:anna:MV', 'user:mara:CR', 'local:OB'],
  items: [item],
  isChanged: true,
}
const mara = { userId: 'mara', isAnonymous: false, canSave: true, activeScopeKey: 'user:mara:CR' }
const CR = 'user:mara:CR'
const memory = (changes: Partial<PlanMemory> = {}): PlanMemory => ({ ...facts, answers: {}, sent: {}, ...changes })

test.each<[string, Partial<PlanFacts>, Partial<PlanMemory>, string[]]>([
  ['a guest without an account plans on the phone alone', {}, {}, []],
  [
    'who signs in takes the plans of all parks along',
    { ...mara, activeScopeKey: 'user:anna:CR' },
    {},
    [`activate ${CR}`, `merge user:anna:CR ${CR}`, 'merge user:anna:MV user:mara:MV', `read ${CR}`],
  ],
  ['also at the choice of a park', { ...mara, venueId: undefined }, {}, [`merge user:anna:CR ${CR}`, 'merge user:anna:MV user:mara:MV']],
  ['a look into another park takes nothing along', { venueId: 'MV' }, {}, ['activate user:anna:MV']],
  ['who comes back is asked for anew', mara, { answers: { [CR]: 'answered' }, userId: null, isAnonymous: false }, [`read ${CR}`]],
  ['who signs out leaves his plan', { userId: 'anna' }, { userId: null, isAnonymous: false }, []],
  ['what was planned before there was a session follows', {}, { userId: null }, ['merge local:OB user:anna:OB']],
  ['nothing is written before the saved plan is known', mara, { ...mara, answers: { [CR]: 'asked' } }, []],
  ['nor while the platform fails to tell it', mara, { ...mara, answers: { [CR]: facts.items } }, []],
  ['an edit asks again', { ...mara, items: [] }, { ...mara, answers: { [CR]: facts.items } }, [`read ${CR}`]],
  ['so does the network', mara, { ...mara, isOnline: false, answers: { [CR]: facts.items } }, [`read ${CR}`]],
  ['then an edit is written', mara, { ...mara, answers: { [CR]: 'answered' } }, [`write ${CR} 2000`]],
  ['but not twice', mara, { ...mara, answers: { [CR]: 'answered' }, sent: { [CR]: facts.items } }, []],
])('%s', (_, now, before, steps) => {
  const taken = takePlanSteps({ ...facts, ...now }, memory(before))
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
