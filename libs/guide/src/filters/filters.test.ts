import type { FilterConfig } from '../records/TipboardConfig'
import type { TipboardAttribute, TipboardPoi } from '../records/TipboardPoi'
import { applyFilters } from './applyFilters'
import { buildFilterAxes } from './buildFilterAxes'
import { buildInitialFilterState } from './buildInitialFilterState'
import { type AxisState, countActiveFilters } from './FilterAxis'
import { childHeightCanRide, parseAdultRequiredValue, parseHeightValue } from './riderRules'

const place = (...attributes: TipboardAttribute[]): TipboardPoi => ({ id: String(attributes[0]?.value), attributes })
const texts = (label: string, ...values: unknown[]) => values.map((value) => place({ label, value }))

test.each([
  ['90-120cm', 90, 120],
  ['Between 120 cm to 90 cm', 90, 120],
  ['100–140 CM', 100, 140],
  ['Minimum height: 107 cm', 107, undefined],
  ['min 3 years, min 100cm', 100, undefined],
  ['Min 90cm, max 190cm', 90, 190],
  ['Under 122cm', undefined, 122],
  ['Minimum 1000 cm', undefined, undefined],
  ['Must be 107cm', undefined, undefined],
  [undefined, undefined, undefined],
])('"%s" means a lower limit of %s cm and an upper limit of %s cm', (text, minCm, maxCm) => {
  expect(parseHeightValue(text)).toEqual({ minCm, maxCm })
})

test('height limits are inclusive', () => {
  expect([99, 100, 120, 121].map((height) => childHeightCanRide(height, { minCm: 100, maxCm: 120 }))).toEqual([false, true, true, false])
})

test('children below an upper limit need an adult, a lower limit says nothing about that', () => {
  expect(parseAdultRequiredValue('Under 122cm')).toEqual({ adultRequiredRangeCm: [0, 122] })
  expect(parseAdultRequiredValue('Minimum 122cm')).toEqual({})
})

const labelled: TipboardPoi[] = [
  place({ label: ' Pace ', value: ['B', 'a', 'A', '10', '9'].map((label) => ({ label })) }, { label: 'Pace', value: ' a ' }),
  place({ label: 'Ride height', value: 100 }, { label: 'Adult required', value: 'Under 130 cm' }, { label: ' ' }),
]

test.each<[string, unknown[], FilterConfig | undefined]>([
  ['without settings', [['Pace', '10', '9', 'A', 'B', 'a'], ['Ride height'], ['Adult required', 'Yes', 'No']], undefined],
  ['that turns filters off', [], { show: 'none' }],
  ['with a list of labels', [['Ride height']], { show: 'configured', include: ['Ride height', 'Gone'] }],
  ['that excludes a label', [['Ride height'], ['Adult required', 'Yes', 'No']], { exclude: ['Pace'], include: ['Pace'] }],
  ['with an order', [['Adult required', 'Yes', 'No'], ['Ride height']], { order: ['Adult required'], exclude: ['Pace'] }],
])('a venue %s offers the filters %j', (_, expected, config) => {
  const axes = buildFilterAxes(labelled, config)
  expect(axes.map((axis) => [axis.displayLabel, ...(axis.kind === 'categorical' ? axis.values : [])])).toEqual(expected)
})

test('a numeric filter has the range and title that the venue sets, and initial values stay in this range', () => {
  const numeric = [{ label: 'Ride height', displayLabel: 'Height', min: 80, max: 140, unit: 'cm' }]
  const axes = buildFilterAxes(labelled, { numeric, boolean: ['Pace', 'Adult required'] })
  expect(axes.map(({ kind, displayLabel }) => `${displayLabel}: ${kind}`)).toEqual([
    'Pace: boolean',
    'Height: numeric',
    'Adult required: categorical',
  ])
  const state = buildInitialFilterState(axes, { 'Ride height': 200, Pace: false, 'Adult required': ['Maybe', 'No'], Gone: true })
  expect(state).toEqual({
    'Ride height': { kind: 'numeric', label: 'Ride height', value: 140 },
    'Adult required': { kind: 'categorical', label: 'Adult required', selected: ['No'] },
  })
})

const chips = (label: string, ...selected: string[]): AxisState => ({ kind: 'categorical', label, selected })
const limit = (label: string, value: number | null): AxisState => ({ kind: 'numeric', label, value })
const height = (value: number) => limit('Ride height', value)
const adultRequired = place({ label: 'Adult required', value: 'Under 122cm' })

test.each<[string, TipboardPoi[], AxisState[], unknown[]]>([
  ['selected values match despite spaces around them', texts(' Pace ', ' Fast ', 'Slow'), [chips('Pace', 'Fast')], [' Fast ']],
  [
    'one of several values is enough',
    [{ ...place({ label: 'For', value: [{ label: 'Kids' }, { id: 'k2' }] }), id: 'playground' }],
    [chips('For', 'k2')],
    ['playground'],
  ],
  ['a filter without a selected value keeps all places', texts('Pace', 'Fast'), [chips('Pace')], ['Fast']],
  [
    'a limit keeps numbers up to it, and texts without a number',
    texts('Time', '45 min', '30 min', 'long'),
    [limit('Time', 30)],
    ['30 min', 'long'],
  ],
  ['a numeric filter without a limit keeps all places', texts('Time', '45 min'), [limit('Time', null)], ['45 min']],
  [
    'a height keeps rides for children of that height, and those without limits',
    texts('Ride height', 'Minimum 107 cm', 'Up to 100 cm', 'Ask us'),
    [height(105)],
    ['Ask us'],
  ],
  [
    '"Adult required: Yes" keeps rides on which a child of that height needs an adult',
    [adultRequired],
    [height(122), chips('Adult required', 'Yes')],
    ['Under 122cm'],
  ],
  [
    '"Adult required: No" drops rides on which a child of that height needs an adult',
    [adultRequired],
    [height(110), chips('Adult required', 'No')],
    [],
  ],
  ['"Adult required: No" keeps all rides while no height is selected', [adultRequired], [chips('Adult required', 'No')], ['Under 122cm']],
  [
    'a switch keeps places that have the attribute, whatever its value',
    [place({ label: 'Indoor', value: 0 }), place()],
    [{ kind: 'boolean', label: 'Indoor', value: true }],
    ['0'],
  ],
])('%s', (_, pois, axes, kept) => {
  const filterState = Object.fromEntries(axes.map((axis) => [axis.label, axis]))
  expect(applyFilters({ pois, context: { selectedCategoryIds: [], filterState } }).map(({ id }) => id)).toEqual(kept)
})

test('the filter for open places keeps those that are closed temporarily', () => {
  const pois = ['closed', 'TEMPORARILY_CLOSED', 'OPEN', undefined].map((operationalStatus, id) => ({
    id: String(id),
    extensions: [{ id: 'internalLegacyCurrentStatus', value: { OperationalStatus: operationalStatus } }],
  }))
  const open = applyFilters({ pois, context: { selectedCategoryIds: [], filterState: {}, showOpenOnly: true } })
  expect(open.map(({ id }) => id)).toEqual(['1', '2', '3'])
})

test('counts only filters that have a value', () => {
  expect(countActiveFilters({ a: limit('a', 0), b: chips('b'), c: limit('c', null) })).toBe(1)
})
