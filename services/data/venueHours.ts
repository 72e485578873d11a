import type { BaseUrls } from '../baseUrls'
import { dayIn, timeIn } from '../clock'
import { parkOf, parks } from './parks/parkOf'
import { daysOfSeason } from './seasons'

type Row = {
  label: string
  /** name of a drawing in art/icons */
  icon: string
  opens?: string
  /** a time before `opens` means the next day */
  closes?: string
  /** label for a closed row, shown instead of the times */
  closed?: string
}

type Calendar = {
  rows: Row[]
  /** events are open only during their season, parks all year */
  isEvent?: true
}

function hoursOfPlace(id: string, icon: string): Row {
  const { name, hours } = parks.flatMap(({ places }) => places).find((place) => place.id === id)!
  return { label: name, icon, ...hours }
}

const calendars: Record<string, Calendar> = {
  ZANO_CR: {
    rows: [
      { label: 'Park', icon: 'wheel', opens: '10:00', closes: '20:00' },
      { label: 'Evening parade', icon: 'mask', opens: '20:30', closes: '22:00' },
      { label: 'Lake', icon: 'boat', closed: 'Closed for repairs' },
    ],
  },
  ZANO_CR_SD: {
    isEvent: true,
    rows: [
      { label: 'Gates', icon: 'wheel', opens: '19:00', closes: '01:00' },
      { label: 'The Lantern Walk', icon: 'lamp', opens: '20:00', closes: '00:30' },
      hoursOfPlace('cr-bakery', 'bread'),
      { label: 'Hall of Masks', icon: 'mask', closed: 'Sold out' },
      { label: 'Night car park', icon: 'car', opens: '18:00', closes: '02:00' },
    ],
  },
  ZANO_MV: {
    rows: [{ label: 'Park', icon: 'ticket', opens: '09:30', closes: '18:00' }, hoursOfPlace('mv-kitchen', 'burger')],
  },
  ZANO_MV_WL: {
    isEvent: true,
    rows: [
      { label: 'Festival', icon: 'lamp', opens: '18:00', closes: '00:30' },
      { label: 'Lantern workshop', icon: 'mask', opens: '17:00', closes: '21:00' },
    ],
  },
  ZANO_AQ: {
    rows: [{ label: 'Water park', icon: 'waves', opens: '10:00', closes: '18:00' }, hoursOfPlace('aq-grill', 'burger')],
  },
  ZANO_OB: {
    rows: [{ label: 'Forest', icon: 'tree', opens: '08:00', closes: '17:00' }, hoursOfPlace('ob-tea', 'cup')],
  },
  ZANO_KRB: {
    rows: [hoursOfPlace('krb-boats', 'boat'), hoursOfPlace('krb-market', 'bag'), hoursOfPlace('krb-railway', 'train')],
  },
}

/** Every venue is closed four days from now, so that there is always a closed day to test with. */
const closedDay = 4

/** Opening hours for `count` days from today, in the venue's time zone. */
export function venueHours(venueId: string, count: number, { platform }: BaseUrls) {
  const { rows, isEvent } = calendars[venueId] ?? { rows: [] }
  const [first, last] = isEvent ? daysOfSeason(venueId) : [0, count]
  const timeZone = parkOf(venueId)?.timeZone ?? 'UTC'

  const hoursOn = (day: number) =>
    rows.map(({ label, icon, opens = '', closes = '', closed }) => ({
      label,
      url: `${platform}/media/icons/${icon}.svg`,
      status: closed ? 'CLOSED' : 'OPEN',
      statusLabel: closed ?? 'Open',
      schedule: closed
        ? undefined
        : {
            start: timeIn(timeZone, dayIn(timeZone, day), opens),
            end: timeIn(timeZone, dayIn(timeZone, closes < opens ? day + 1 : day), closes),
          },
    }))

  const days = Array.from({ length: count }, (_, day) => {
    const isOpen = day >= first && day <= last && day !== closedDay
    return { date: dayIn(timeZone, day), hours: isOpen ? hoursOn(day) : [] }
  })
  return { days }
}
