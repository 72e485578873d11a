import { attributeText, attributeValueLabel } from './attributeValueLabel'
import { formatEventCategoryIdForDisplay } from './formatEventCategoryIdForDisplay'
import { getLocalizedText } from './getLocalizedText'

const greeting = { en: 'Hello', fr: 'Bonjour', de: '' }

test.each([
  ['Hi', 'fr', 'Hi'],
  ['', 'fr', 'the fallback'],
  [greeting, 'fr-CA', 'Bonjour'],
  [greeting, 'de', 'Hello'],
  [greeting, undefined, 'Hello'],
  [{ it: 'Ciao' }, 'de', 'Ciao'],
  [null, 'de', 'the fallback'],
])('the text %j is shown in the language %s as "%s"', (value, language, text) => {
  expect(getLocalizedText(value, language, 'the fallback')).toBe(text)
})

test.each([
  ['Slow', 'Slow'],
  [[{ label: 'Adults' }, { id: 'teens' }, { label: '', id: 'none' }, {}, null], 'Adults, teens'],
  [{ label: 'Slow' }, ''],
  [undefined, ''],
])('the attribute value %j is shown as "%s"', (value, text) => {
  expect(attributeValueLabel({ value })).toBe(text)
})

test('an attribute without a value is shown as its label alone', () => {
  expect(attributeText({ label: 'Good for ', value: [{ label: 'All ages' }] })).toBe('Good for: All ages')
  expect(attributeText({ label: 'Indoors', value: [] })).toBe('Indoors')
})

test.each([
  ['familyFun', 'Family Fun'],
  ['live-music', 'Live Music'],
  ['KIDS_ZONE', 'KIDS ZONE'],
  [undefined, ''],
])('the category id %s is shown as "%s"', (id, name) => {
  expect(formatEventCategoryIdForDisplay(id)).toBe(name)
})
