import { DefaultLocales, getTranslation } from './defaultLocales'

test('every id has its text, and no other word has one', () => {
  expect(Object.entries(DefaultLocales).filter(([, text]) => !text.trim())).toEqual([])
  expect(getTranslation('Ride Wait Times')).toBe('Ride Wait Times')
  expect(getTranslation('constructor')).toBeUndefined()
})
