import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import type { WalletRecord } from '../walletRecord'
import { formatDate, formatInstantDate, formatMirvCardValidity, formatValidity, formatWalletRowValidity } from './cardDates'
import { resolveCardLabels, resolveEntitlementDetails } from './cardLabels'
import { getEntitlementDisplayValue, resolveGuestName } from './entitlementValues'
import { parseSeatAssignment } from './parseSeatAssignment'
import { resolveRedemptionCode } from './resolveRedemptionCode'

const record = (fields: object): WalletRecord => ({ id: 't-1', entitlementType: 'Ticket', ...fields })

test.each([
  [{ barcode: '1' }, { value: '1', format: 'barcode' }],
  [
    { barcode: '123', displayClass: { barcodePrefix: 'ABC', barcodeType: 'QRCode' } },
    { value: 'ABC123', format: 'qr' },
  ],
  [
    { barcode: '1', displayClass: { barcodeValue: 'encrypted_barcode' } },
    { value: '1', format: 'barcode' },
  ],
  [{ barcode: '1', encryptedBarcode: '', displayClass: { barcodeValue: 'encrypted_barcode' } }, undefined],
  [{ barcode: '1', displayClass: { barcodeValue: 'parent_barcode' } }, undefined],
  [
    { barcode: '1', parentBarcode: '2', displayClass: { barcodeValue: 'encrypted_parent_barcode' } },
    { value: '2', format: 'barcode' },
  ],
  [
    { barcode: '1', orderId: '2', displayClass: { barcodeValue: 'order_id' } },
    { value: '1', format: 'barcode' },
  ],
])('a ticket with %j has the code %j', (fields, code) => {
  expect(resolveRedemptionCode(record(fields))).toEqual(code)
})

const span = (start?: string, end?: string, isEvent = false) => record({ validity: { dateSpan: { start, end }, isEvent } })

describe.each(['America/Denver', 'Asia/Tokyo'])('on a phone in %s', (zone) => {
  beforeEach(() => clock.setTimeZone(zone))

  test('formats a calendar day as it is written', () => {
    // month 13 counts as January of the next year
    expect(['2023-03-05', ' 2023-03-05T23:30:00-05:00', '2023-13-05', 'soon', ''].map(formatDate)).toEqual([
      'Mar 5, 2023',
      'Mar 5, 2023',
      'Jan 5, 2024',
      undefined,
      undefined,
    ])
  })

  test.each([
    ['America/New_York', 'Mar 5, 2023'],
    ['Asia/Tokyo', 'Mar 6, 2023'],
    [undefined, 'Mar 6, 2023'],
    ['Moon/Sea', 'Mar 6, 2023'],
  ])('formats 3 am UTC on March 6 for a venue in the time zone %s as %s', (venueTimeZone, date) => {
    expect(formatInstantDate('2023-03-06T03:00:00Z', venueTimeZone)).toBe(date)
  })

  test.each([
    ['2023-03-05', '2023-03-07', false, 'Mar 5, 2023 - Mar 7, 2023'],
    ['2023-03-05', '2023-03-07', true, 'Mar 5, 2023'],
    ['2023-03-05', '2023-03-05T10:00:00', false, 'Mar 5, 2023'],
    ['2023-03-05', undefined, false, undefined],
  ])('formats a validity from %s to %s (isEvent: %s) as %s', (start, end, isEvent, text) => {
    expect(formatValidity(span(start, end, isEvent))).toBe(text)
  })
})

test("formats dates in the phone's language", () => {
  phone.region = { languages: ['de-AT', 'en-US'] }
  expect(formatDate('2023-03-05')).toBe('5. März 2023')
})

test('an entitlement that is no ticket shows the start date if it has no end date, but no date if the end is an empty string', () => {
  expect([formatMirvCardValidity(span('2023-03-05')), formatMirvCardValidity(span('2023-03-05', ''))]).toEqual(['Mar 5, 2023', undefined])
})

test('a card in the wallet shows the start date', () => {
  expect(formatWalletRowValidity(span('2023-03-05', '2023-03-07'))?.value).toBe('Mar 5, 2023')
})

test.each([
  ['Section: 101, Row: Row F, Seat: 12', ['Section 101', 'Row F', 'Seat 12']],
  ['Time: 10:30, Gate: B', ['Time 10:30', 'Gate B']],
])('splits the seat "%s" into %j', (seat, parts) => {
  expect(parseSeatAssignment(seat)?.map(({ label, value }) => `${label} ${value}`)).toEqual(parts)
})

test.each(['Seat: 12', 'Seat: 12, at the front', 12])('does not split the seat "%s"', (seat) => {
  expect(parseSeatAssignment(seat)).toBeNull()
})

test('the front shows the labels of the display class and omits missing values', () => {
  const labels = ['orderId', 'extendedData.seatingText', 'seat', 'constructor', 'size', 'usages.length', 'birthDate', 'waves']
  const shown = resolveCardLabels(
    record({ displayClass: { labels }, extendedData: { seatingText: 'B 4' }, seat: '', size: 0, usages: [{}] }),
    {},
  )
  expect(shown).toEqual([
    { key: 'orderId', value: 't-1', labelTextId: 'OrderID' },
    { key: 'extendedData.seatingText', value: 'B 4', labelTextId: 'SeatLabel' },
    { key: 'size', value: '0', labelTextId: undefined },
    { key: 'usages.length', value: '1', labelTextId: undefined },
  ])
})

test('the back shows the same fields for every display class', () => {
  const ticket = record({
    ...span('2023-03-05', '2023-03-07', true),
    passholder: { passholderId: 0 },
    seat: 'B 4',
    terms: 'Keep dry.',
    displayClass: { terms: '' },
  })
  const { gridFields, guestName, terms } = resolveEntitlementDetails(ticket, {})
  expect(gridFields.map(({ labelTextId, value }) => `${labelTextId} ${value}`)).toEqual([
    'DateOfEvent Mar 5, 2023',
    'TicketIdLabel t-1',
    'SeatLabel B 4',
  ])
  expect([guestName, terms]).toEqual([undefined, 'Keep dry.'])
})

test.each([
  [{ ticketCustomerName: 'Mara' }, 'Mara'],
  [{ ticket_customer_name: 'Otis' }, 'Otis'],
  [{ ticketCustomerName: '', ticket_customer_name: 'Otis', passholder: { firstName: 'Wren', lastName: 'Field' } }, 'Wren Field'],
  [{ passholder: { firstName: 'Wren' } }, undefined],
])('with %j the guest name is %s', (fields, name) => {
  expect(resolveGuestName(record(fields))).toBe(name)
})

test('an entitlement takes its title from the display class, even an empty one', () => {
  const pass = record({
    entitlementType: 'Entitlement',
    displayName: 'Fast lane',
    displayClass: { name: '' },
    description: 'Left',
    orderId: 'A1',
  })
  expect((['title', 'description', 'id'] as const).map((field) => getEntitlementDisplayValue(pass, field))).toEqual(['', 'Left', undefined])
})
