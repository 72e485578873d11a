import { readableTextColour } from './readableTextColour'

const palette = { highlight: '#FFD280', textPrimary: '#001722', canvas: '#FFFFFF' }

test.each([
  ['a role that can be read stays', '#001722', 'font-bold text-highlight text-[16px]', '#FFD280'],
  ['a role that is lost gives way', '#FFFFFF', 'text-highlight text-center', '#001722'],
  ['so does plain white', '#FFD280', 'text-white', '#001722'],
  ['and what is dark on dark', '#001722', 'text-[#222222]', '#FFFFFF'],
  ['the later class counts', '#FFFFFF', 'text-white text-g2', '#474747'],
])('%s', (_, surface, classes, foreground) => {
  expect(readableTextColour(surface, classes, palette)).toBe(foreground)
})
