import { dayIn, timeIn } from '../clock'
import { accounts } from './accounts'
import type { Park } from './parks/park'
import { parks } from './parks/parkOf'
import { shopProducts } from './store'

/** Days are relative to today in the park's time zone. */
type Ticket = {
  /** last part of the ticket's id (1 in "CR-1") and of its barcode */
  number: number
  type?: 'Ticket' | 'Entitlement'
  product: keyof typeof products
  /** index of the family member whose name is on the ticket */
  holder?: number
  order: number
  days: [first: number, last: number]
  status?: string
  seasonPassNumber?: string
  used?: true
  extraMembers?: object
}

const commonLabels = ['orderId', 'validity.dateSpan']
const day = { name: 'Day tickets', type: 'ticket', colourIndex: 0, labels: [...commonLabels, 'entry_point_name'] }

/** Appearance and texts of the ticket cards, by product. `labels` are the members of a ticket that its card shows. */
const products = {
  'Day ticket': { ...day, picture: 'gate', instructions: 'Show the code at the gate. Leave and come back as often as you like.' },
  'Early bird': { ...day, picture: 'gate', instructions: 'The gate opens for you an hour before everybody else.' },
  'Lantern evening': {
    name: 'Events',
    type: 'event',
    colourIndex: 1,
    picture: 'stage',
    labels: [...commonLabels, 'start_time_display', 'seat'],
    barcodeType: 'code128',
    instructions: 'Be in your seat ten minutes before it begins.',
  },
  'Season pass': {
    name: 'Passes',
    type: 'pass',
    colourIndex: 2,
    picture: 'coaster',
    labels: [...commonLabels, 'seasonPassNumber'],
    instructions: 'Show the code at the gate, and your face if you are asked to.',
  },
  'Picnic voucher': {
    name: 'Vouchers',
    type: 'voucher',
    colourIndex: 1,
    picture: 'kitchen',
    labels: commonLabels,
    instructions: 'Show the code at the counter. Baskets are packed until three.',
  },
  'Fast lane': {
    name: 'Fast lane',
    type: 'pass',
    colourIndex: 2,
    picture: 'coaster',
    labels: commonLabels,
    instructions: 'Use the lane on the left.',
  },
} satisfies Record<string, object>

/** Until tomorrow: the app checks expiry in the phone's time zone, where the date may be a day ahead of the park's. */
const today: [number, number] = [0, 1]
const season: [number, number] = [-40, 120]

const tickets: Ticket[] = [
  { number: 1, product: 'Day ticket', holder: 0, order: 3907, days: today },
  { number: 2, product: 'Day ticket', holder: 1, order: 3907, days: today },
  { number: 3, product: 'Day ticket', holder: 2, order: 3907, days: today },
  {
    number: 4,
    product: 'Lantern evening',
    holder: 0,
    order: 3907,
    days: today,
    extraMembers: { seat: 'Block: B, Row: Row 4, Seat: 12', start_time_display: '8:30 PM' },
  },
  { number: 5, product: 'Season pass', holder: 0, order: 1122, days: season, seasonPassNumber: '1' },
  { number: 6, product: 'Season pass', holder: 1, order: 1122, days: season, seasonPassNumber: '2' },
  { number: 7, product: 'Picnic voucher', order: 3907, days: today },
  { number: 8, product: 'Early bird', holder: 0, order: 5210, days: [30, 30] },
  { number: 9, product: 'Picnic voucher', order: 2071, days: today, status: 'REDEEMED', used: true },
  { number: 10, product: 'Early bird', holder: 1, order: 2071, days: [-1, 20], status: 'EXPIRED' },
  { number: 11, product: 'Day ticket', holder: 0, order: 2071, days: [-3, -3] },
  { number: 12, type: 'Entitlement', product: 'Fast lane', order: 3907, days: today },
  { number: 13, type: 'Entitlement', product: 'Picnic voucher', order: 3907, days: [0, 9], status: 'INACTIVE' },
  { number: 14, type: 'Entitlement', product: 'Fast lane', order: 2071, days: today, used: true },
]

/** How many days ago each order was placed. */
const orderAgeDays: Record<number, number> = { 3907: 4, 5210: 20, 1122: 46, 2071: 90 }

/** Background colours of ticket cards by park. They need enough contrast for white text. */
const cardColours: Record<string, string[]> = {
  cindora: ['#052C77', '#2F5CCC', '#851024'],
  marivel: ['#0055A3', '#0B6B74', '#B3431F'],
  aquenza: ['#1A49BB', '#0070BF', '#C92452'],
  ombrey: ['#4E4D47', '#5F6340', '#8C5A26'],
  korrabin: ['#0A596D', '#14707C', '#822E26'],
}

const weekday = new Intl.DateTimeFormat('en-US', { weekday: 'long', timeZone: 'UTC' })

/** Includes day and first name, so that a family can tell its tickets apart: "Friday ticket, Mila". */
function titleOf(product: string, firstDay: string, holder?: string) {
  const title = product === 'Day ticket' ? `${weekday.format(new Date(firstDay))} ticket` : product
  return holder ? `${title}, ${holder.split(' ')[0]}` : title
}

function recordOf(park: Park, holders: string[], ticket: Ticket) {
  const { number, type = 'Ticket', product, holder, order, days, status = 'ACTIVE', seasonPassNumber, used, extraMembers } = ticket
  const { picture, colourIndex, instructions, ...displayClass } = products[product]
  const parkCode = park.venueId.split('_').at(-1)
  const [start = '', end = ''] = days.map((daysFromNow) => dayIn(park.timeZone, daysFromNow))
  const holderName = holder === undefined ? undefined : holders[holder]
  const orderTime = timeIn(park.timeZone, dayIn(park.timeZone, -(orderAgeDays[order] ?? 1)), '08:15')
  return {
    id: `${parkCode}-${number}`,
    entitlementType: type,
    systemOfRecordId: 'BREVANT',
    status,
    displayName: titleOf(product, start, holderName),
    description: `${product} for ${park.name}`,
    productId: `${parkCode}-${product}`.toLowerCase().replaceAll(' ', '-'),
    orderId: `4821 ${order}`,
    orderDateTime: orderTime,
    ticketCustomerName: holderName,
    barcode: `${order}${String(number).padStart(5, '0')}`,
    seasonPassNumber: seasonPassNumber && `${parkCode}-${seasonPassNumber}`,
    entry_point_name: park.places.find(({ picture }) => picture.endsWith('/gate'))?.name,
    usages: used ? [{ id: `u-${number}`, usageTimestamp: orderTime }] : [],
    lastUsed: used && orderTime,
    productDetails: { instructions },
    validity: { dateSpan: { start, end }, isEvent: product === 'Lantern evening', validAtSites: [park.venueId] },
    displayClass: {
      id: displayClass.type,
      barcodeValue: 'barcode',
      barcodePrefix: parkCode,
      barcodeType: 'qrcode',
      displayExternally: true,
      color: cardColours[park.id]?.[colourIndex],
      image: { src: `/badges/${park.id}/${picture}.png` },
      terms: 'Not transferable once it has been scanned. If the park closes for the weather, it stays good for another day.',
      ...displayClass,
    },
    ...extraMembers,
  }
}

const defaultFamilies = [['Mila Aster', 'Jon Aster', 'Ida Aster']]
const marasFamily = ['Mara Field', 'Otis Field', 'Wren Field']
const familiesByAccount: Record<string, string[][]> = {
  [accounts[0]!.id]: [marasFamily],
  [accounts[1]!.id]: [],
}

/** The tickets of a guest. All guests have some, except the second prepared account. */
export const ticketsOf = (guestId: string) =>
  (familiesByAccount[guestId] ?? defaultFamilies).flatMap((holders) =>
    parks.flatMap((park) => tickets.map((ticket) => recordOf(park, holders, ticket))),
  )

/** Tickets that a guest can claim by barcode or order. Valid in every park. */
export const claimableTickets = () =>
  [
    { number: 21, order: 'A10234', holder: 0 },
    { number: 22, order: 'A10234', holder: 1 },
    { number: 23, order: 'B20571', holder: 2, barcode: '5002' },
  ].map(({ number, order, holder, ...code }) => {
    const record = recordOf(parks[0]!, marasFamily, { number, holder, order: 1, product: 'Day ticket', days: [0, 30] })
    const validity = { ...record.validity, validAtSites: parks.map(({ venueId }) => venueId) }
    const displayName = titleOf('Explorer ticket', '', marasFamily[holder])
    return { ...record, displayName, productId: 'explorer', orderId: order, validity, ...code }
  })

const ticketProducts: Record<string, Ticket['product']> = { season: 'Season pass', picnic: 'Picnic voucher' }

/** Creates a ticket for each item of a paid order, valid in every park. `lines` has the number of items by key of `shopProducts`. */
export const ticketsOfOrder = (orderId: string, lines: Record<string, number>) =>
  Object.entries(lines)
    .flatMap(([page, count]) => Array<string>(count).fill(page))
    .map((page, index) => {
      const product = ticketProducts[page] ?? 'Day ticket'
      const days = product === 'Season pass' ? season : today
      const record = recordOf(parks[0]!, [], { number: 31 + index, order: 0, product, days })
      const validity = { ...record.validity, validAtSites: parks.map(({ venueId }) => venueId) }
      return {
        ...record,
        id: `${orderId}-${index}`,
        displayName: shopProducts[page]?.title ?? product,
        orderId,
        validity,
        barcode: `${orderId}${index}`,
      }
    })
