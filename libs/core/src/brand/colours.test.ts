import { toCssRgb } from '@widgets/cssRgb'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { asCssRgb, atOpacity, processColour, processComponentColours } from './colours'

const palette = { primary: '#0B263D' }

test.each([
  ['G2', '#474747'],
  ['success', '#2E7D32'],
  ['primary', '#0B263D'],
  ['link', undefined],
  ['transparent', 'transparent'],
  ['constructor', 'constructor'],
])('the key %s resolves to %s', (key, colour) => {
  expect(processColour(palette, key)).toBe(colour)
})

test('caches a resolved table for each palette', () => {
  const table = { border: 'primary' }
  expect(processComponentColours(table, palette)).toBe(processComponentColours(table, palette))
  expect(processComponentColours(table, { primary: 'red' })).toEqual({ border: 'red' })
})

test.each([
  ['#1E6E99', '30 110 153'],
  ['FFF', '255 255 255'],
  ['rgba(213, 92, 45, 0.15)', '213 92 45'],
  [' 1 2  3 ', '1 2  3'],
  ['white', '0 0 0'],
  ['#11223344', '0 0 0'],
  [undefined, '0 0 0'],
])('%s becomes %s in a style variable', (colour, channels) => {
  expect(toCssRgb(colour)).toBe(channels)
})

test.each([
  ['#FFFFFF', 1, undefined, 'rgba(0, 0, 0, 0.08)'],
  ['#000000', 2, undefined, 'rgba(255, 255, 255, 0.16)'],
  ['#808080', 1, undefined, 'rgba(0, 0, 0, 0.08)'],
  ['white', 9, undefined, 'rgba(0, 0, 0, 0.72)'],
  ['#FFFFFF', 20, 'lighter', 'rgba(255, 255, 255, 1)'],
] as const)('on %s, an overlay of %i steps (mode: %s) is %s', (colour, step, mode, shade) => {
  expect(getCanvasStepShade(colour, step, mode)).toBe(shade)
})

test('applies an opacity to hex colours, rgb() and basic names', () => {
  const colours = ['#FFFFFF', '#fff', '#FFFFFF80', '#fff8', 'rgb(255, 255, 255)', 'White']
  expect(new Set(colours.map((colour) => atOpacity(colour, 0.8)))).toEqual(new Set(['rgba(255, 255, 255, 0.8)']))
  expect([asCssRgb('red'), asCssRgb('#1E6E99'), asCssRgb('orange')]).toEqual(['rgb(255, 0, 0)', 'rgb(30, 110, 153)', 'rgb(255, 255, 255)'])
})
