import { constructPaginatedArray } from './constructPaginatedArray'

test.each([
  ['abcdef', 2, 3, ['abc', 'def']],
  ['abcde', 5 / 3, 3, ['abc', 'de']],
  ['abcdef', 4, 2, []],
])('splits %s into %d pages of %i: %j', (letters, pages, perPage, cut) => {
  expect(constructPaginatedArray([...letters], pages, perPage).map((page) => page.join(''))).toEqual(cut)
})
