import { phone } from '@device/phone'
import { findLauncherForTab } from '../modules/findLauncherForTab'
import { buildEntries } from '../modules/menuEntries'
import { resolveModuleUrl } from '../modules/resolveModuleUrl'
import type { TipboardPoi } from '../records/TipboardPoi'
import { buildCategoryTabs } from './buildCategoryTabs'
import { getPrimaryCategoryLabel } from './categoriesOfPoi'
import { categoryLauncher } from './categoryLauncher'

const image = (type: string, src?: string) => ({ type, src })
// its icon has no file, so its tab has no icon: the main image does not replace it
const rides = { id: 'rides', label: 'Rides', displayOrder: 1, images: [image('ICON'), image('MAIN', 'a.png')] }
const shows = { id: 'shows', label: 'Shows', displayOrder: 2, images: [image('MAIN', 'b.png')] }
// a subcategory, because it has no image
const thrill = { id: 'thrill', label: 'Thrill' }
const pois: TipboardPoi[] = [
  { id: '1', displayCategories: [shows] },
  { id: '2', displayCategories: [thrill, rides] },
  {
    id: '3',
    displayCategories: [
      { ...rides, label: 'Later name' },
      { id: 'food', images: [image('MAIN', 'c.png')] },
    ],
  },
  { id: '4' },
]

test.each([
  [undefined, ['food c.png', 'Rides', 'Shows b.png']],
  [[], ['food c.png', 'Rides', 'Shows b.png']],
  [['rides'], ['Rides']],
  [['thrill'], ['Rides']],
])('a guide with the categories %j has the tabs and icons %j', (ids, expected) => {
  const tabs = buildCategoryTabs(pois, ids)
  expect(tabs.map(({ label, iconSrc }) => [label, iconSrc].join(' ').trim())).toEqual(expected)
})

test('the primary label of a place is that of its main category, or of its first one if the main one has none', () => {
  expect(getPrimaryCategoryLabel(pois[1]!)).toBe('Rides')
  expect(getPrimaryCategoryLabel({ id: '', displayCategories: [thrill, { id: 'x', images: [image('MAIN', 'a')] }] })).toBe('Thrill')
  expect(getPrimaryCategoryLabel(pois[3]!)).toBeNull()
})

test('finds a module by the id of a category first, then by its label', () => {
  const modules = { map: { launchFromCategory: 'Shows' }, webcams: { launchFromCategory: 'shows' } }
  expect(findLauncherForTab(modules, { id: 'shows', label: 'SHOWS' })?.key).toBe('webcams')
  expect(findLauncherForTab(modules, { id: 'other', label: 'SHOWS' })?.key).toBe('map')
  expect(findLauncherForTab(modules, { id: '', label: '' })).toBeNull()
})

test("pressing a category on a place calls the host's callback for the module, or else opens the module's URL", async () => {
  const modules = { events: { url: 'https://zano.example/{venueId}', launchFromCategory: 'shows' }, map: { launchFromCategory: 'rides' } }
  const open = jest.fn()
  expect(categoryLauncher(shows, { modules, callbacks: { events: open } })).toBe(open)
  expect(categoryLauncher(rides, { modules, callbacks: {} })).toBeNull()
  categoryLauncher(shows, { modules, venueId: 'A B', callbacks: {} })!()
  expect(phone.opened).toEqual([{ url: 'https://zano.example/A%20B', how: 'outside' }])
})

test("the menu has the host's modules, except those that open from a category on a place", () => {
  const modules = { events: { url: '/e', launchFromCategory: 'shows' }, activities: { url: '/parks/{venueId}/today?poi={poiId}' } }
  const entries = buildEntries(modules, 'A B', { map: () => {}, events: () => {} })
  expect(entries.map(({ label, url }) => [label, url])).toEqual([
    ['View map', ''],
    ["Today's conditions", '/parks/A%20B/today?poi='],
  ])
  expect(resolveModuleUrl(undefined, { venueId: '' })).toBe('')
})
