import type { Brand } from './brand'
import { buildBrand, createResolveText } from './buildBrand'

const brand = (fields: Partial<Brand>): Brand => ({ baseColours: {}, ...fields })
const Star = Object.assign(() => null, { $$typeof: Symbol.for('react.memo') })
const fonts = (bold: string) => ({ bold }) as Brand['fonts']

test('without input, creates an empty brand that shows text ids', () => {
  const { resolveText, ...rest } = buildBrand({})
  expect(rest).toEqual({ components: {}, componentColours: {}, baseColours: {}, brandTextStyles: {}, overrides: {} })
  expect(resolveText?.('constructor')).toBe('constructor')
})

test.each<[string, Brand[], Parameters<typeof buildBrand>[0], Partial<Brand>]>([
  [
    'replaces whole palettes',
    [brand({ baseColours: { default: { primary: 'A', link: 'A' }, dark: { primary: 'D' } } })],
    { baseColours: { default: { primary: 'B' } } },
    { baseColours: { default: { primary: 'B' }, dark: { primary: 'D' } } },
  ],
  [
    'merges text styles by element',
    [brand({ brandTextStyles: { Login: { title: 't1', button: 'b1' } } })],
    { brandTextStyles: { Login: { title: 't2' } } },
    { brandTextStyles: { Login: { title: 't2', button: 'b1' } } },
  ],
  [
    'merges one level of overrides, and replaces lists and components',
    [brand({ overrides: { profile: { loggedIn: { hero: 1 }, profileTiles: [1, 2] }, onboarding: { Star }, icons: Star } })],
    { overrides: { profile: { loggedIn: { menu: 2 } }, icons: { plain: true } } },
    { overrides: { profile: { loggedIn: { menu: 2 }, profileTiles: [1, 2] }, onboarding: { Star }, icons: { plain: true } } },
  ],
  [
    'merges named colours: later brands, then `colours`, then `componentColours`',
    [brand({ componentColours: { colourNav: '1', colourCard: '1' } }), brand({ componentColours: { colourCard: '2', colourIcon: '2' } })],
    { colours: { colourIcon: '3', colourLink: '3' }, componentColours: { colourLink: '4' } },
    { componentColours: { colourNav: '1', colourCard: '2', colourIcon: '3', colourLink: '4' } },
  ],
  [
    'overrides with false, an empty list or an empty slot',
    [brand({ defaultFloatingTabBar: true, tabBarConfig: [{ screen: 'Home' }], components: { Tiles: Star } })],
    { defaultFloatingTabBar: false, tabBarConfig: [], components: { Tiles: undefined } },
    { defaultFloatingTabBar: false, tabBarConfig: [], components: { Tiles: undefined } },
  ],
  [
    'takes fonts from the first brand that has them, and everything else from the last',
    [brand({}), brand({ fonts: fonts('B'), patrol: { phone: 'B' } }), brand({ fonts: fonts('C'), patrol: { phone: 'C' } })],
    { patrolConfig: { radio: 1 } },
    { fonts: fonts('B'), patrol: { phone: 'C', radio: 1 } },
  ],
])('%s', (_, inheritFrom, input, expected) => {
  expect(buildBrand({ ...input, inheritFrom })).toMatchObject(expected)
})

test("uses the brand's own text, else the inherited one, else the id", () => {
  const { resolveText } = buildBrand({
    inheritFrom: [brand({ locales: { Home: 'Base', Map: 'Map' } }), brand({ locales: { Home: 'Park' } })],
    locales: { Info: '', Plan: 'My day' },
  })
  expect(['Home', 'Map', 'Info', 'Plan', 'toString'].map((id) => resolveText?.(id))).toEqual(['Park', 'Map', '', 'My day', 'toString'])
  expect(createResolveText({ A: undefined }, { A: 'below' })('A')).toBe('below')
})
