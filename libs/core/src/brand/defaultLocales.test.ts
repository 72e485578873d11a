import { DefaultLocales, getTranslation } from './defaultLocales'

test('every id has its text, and no other word has one', () => {
  expect(Object.keys(DefaultLocales)).toHaveLength(323)
  expect(getTranslation('Ride Wait Times')).toBe('Ride Wait Times')
  expect(getTranslation('constructor')).toBeUndefined()
})
