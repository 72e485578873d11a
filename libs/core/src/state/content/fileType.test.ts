import { autoFileType } from './fileType'

test.each([
  ['photo.JPG', 'jpg'],
  ['archive', undefined],
  ['archive.', undefined],
])('the type of %s is %s', (name, type) => {
  expect(autoFileType(name)).toBe(type)
})
