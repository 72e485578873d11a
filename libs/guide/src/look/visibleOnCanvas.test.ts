import { buildPoiColours } from './PoiColours'
import { visibleOnCanvas } from './visibleOnCanvas'

test.each([
  ['stay on white', '#FFFFFF', '#F1EFE8'],
  ['are a step of a canvas on which nobody would see them', '#F3F0E9', 'rgba(0, 0, 0, 0.08)'],
])('grey pills %s', (_, canvas, pill) => {
  expect(visibleOnCanvas(buildPoiColours({ theme: { colors: { canvas } } })).pillBgGray).toBe(pill)
})
