import { attributeText, attributeValueLabel } from './attributeValueLabel'
import { formatEventCategoryIdForDisplay } from './formatEventCategoryIdForDisplay'
import { getLocalizedText } from './getLocalizedText'

const greeting = { en: 'Hello', fr: 'Bonjour', de: '' }

test.each([
  ['Hi', 'fr', 'Hi'],
  ['', 'fr', 'none'],
  [greeting, 'fr-CA', 'Bonjour'],
  [greeting, 'de', 'Hello'],
  [greeting, undefined, 'Hello'],
  [{ it: 'Ciao' }, 'de', 'Ciao'],
  [null, 'de', 'none'],
])('%j in %s reads %s', (value, language, text) => {
  expect(getLocalizedText(value, language, 'none')).toBe(text)
})

test.each([
  ['Slow', 'Slow'],
  [[{ label: 'Adults' }, { id: 'teens' }, { label: '', id: 'none' }, {}, null], 'Adults, teens'],
  [{ label: 'Slow' }, ''],
  [undefined, ''],
])('the value %j reads "%s"', (value, text) => {
  expect(attributeValueLabel({ value })).toBe(text)
})

test('an attribute never ends after its name, unless that is all', () => {
  expect(attributeText({ label: 'Good for ', value: [{ label: 'All ages' }] })).toBe('Good for: All ages')
  expect(attributeText({ label: 'Indoors', value: [] })).toBe('Indoors')
})

test.each([
  ['familyFun', 'Family Fun'],
  ['live-music', 'Live Music'],
  ['KIDS_ZONE', 'KIDS ZONE'],
  [undefined, ''],
])('the category %s is called "%s"', (id, name) => {
  expect(formatEventCategoryIdForDisplay(id)).toBe(name)
})
