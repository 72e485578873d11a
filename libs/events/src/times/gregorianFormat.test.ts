import { gregorianFormat } from './gregorianFormat'

const { DateTimeFormat } = Intl
afterEach(() => jest.restoreAllMocks())

test.each([
  ['fa', 'honours', '۴ ژوئیه'],
  ['fa', 'ignores', 'July 4'],
  ['th', 'ignores', '4 กรกฎาคม'],
])('writes Gregorian months in "%s" if the engine %s the calendar option', (locale, engine, day) => {
  if (engine === 'ignores') {
    jest
      .spyOn(Intl, 'DateTimeFormat')
      .mockImplementation((locale, options) => new DateTimeFormat(locale, { ...options, calendar: undefined }))
  }
  expect(gregorianFormat(locale, { month: 'long', day: 'numeric' }).format(new Date(2026, 6, 4))).toBe(day)
})
