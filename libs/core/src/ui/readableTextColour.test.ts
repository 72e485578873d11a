import { readableTextColour } from './readableTextColour'

const palette = { highlight: '#FFD280', textPrimary: '#001722', canvas: '#FFFFFF' }

test.each([
  ['keeps a readable palette colour', '#001722', 'font-bold text-highlight text-[16px]', '#FFD280'],
  ['replaces an unreadable palette colour', '#FFFFFF', 'text-highlight text-center', '#001722'],
  ['replaces white on a light background', '#FFD280', 'text-white', '#001722'],
  ['replaces a dark colour on a dark background', '#001722', 'text-[#222222]', '#FFFFFF'],
  ['uses the last colour class', '#FFFFFF', 'text-white text-g2', '#474747'],
])('%s', (_, surface, classes, foreground) => {
  expect(readableTextColour(surface, classes, palette)).toBe(foreground)
})
