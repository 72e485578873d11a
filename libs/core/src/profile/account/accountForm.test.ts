import { limitPhone } from './accountForm'

const longest = '00491512345678901234'
const tooLong = `${longest}5678`

test.each([
  ['keeps 20 characters as they are', '', '+49 (0) 1512 3456789', '+49 (0) 1512 3456789'],
  ['does not count invisible characters', '', '\u202a+49 (0) 1512 3456789\u202c', '+49 (0) 1512 3456789'],
  ['removes spaces and hyphens from a longer number', '', '+49 (0) 1512-34567890', '+49(0)151234567890'],
  ['ignores a digit that does not fit', longest, `7${longest}`, longest],
  ['lets the guest shorten a stored number that is longer', tooLong, tooLong.slice(1), tooLong.slice(1)],
])('%s', (_, before, edited, limited) => {
  expect(limitPhone(edited, before)).toBe(limited)
})
