import { buildPoiColours } from './PoiColours'
import { visibleOnCanvas } from './visibleOnCanvas'

test.each([
  ['keep their colour on white', '#FFFFFF', '#F1EFE8'],
  ['get a visible colour on a similar background', '#F3F0E9', 'rgba(0, 0, 0, 0.08)'],
])('grey pills %s', (_, canvas, pill) => {
  expect(visibleOnCanvas(buildPoiColours({ theme: { colors: { canvas } } })).pillBgGray).toBe(pill)
})
