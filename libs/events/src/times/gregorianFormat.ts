/** Formats dates in the Gregorian calendar, which the platform uses, even if the phone's locale has another calendar. */
export function gregorianFormat(locale: string | undefined, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat {
  const format = new Intl.DateTimeFormat(locale, { ...options, calendar: 'gregory' })
  // Hermes on Android ignores this calendar option, since ICU spells it "gregorian". English names are better than wrong months.
  // Workaround: remove it when Hermes on Android supports "gregory".
  return /persian|islamic/.test(format.resolvedOptions().calendar) ? new Intl.DateTimeFormat('en-US', options) : format
}
