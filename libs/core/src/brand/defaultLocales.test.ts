import { DefaultLocales, getTranslation } from './defaultLocales'

test('every id has a text, and unknown ids have none', () => {
  expect(Object.entries(DefaultLocales).filter(([, text]) => !text.trim())).toEqual([])
  expect(getTranslation('Ride Wait Times')).toBe('Ride Wait Times')
  expect(getTranslation('constructor')).toBeUndefined()
})
