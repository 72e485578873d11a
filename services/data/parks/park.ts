/** A park, told once: its points, categories, events, map, queue and cameras are all made from this. */
export type Park = {
  /** names its pictures: /media/places/cindora/… */
  id: string
  name: string
  venueId: string
  timeZone: string
  /** Inside it a guest is "at the venue"; the map shows the square around it. Degrees and metres. */
  circle: { latitude: number; longitude: number; radius: number }
  /** its ways lie the other way round than in most parks, and its places with them */
  isMirrored?: true
  places: Place[]
  /** What is on, by venue: in the park itself, and in the event that is held among its places. */
  events: { [venueId: string]: ParkEvent[] }
}

export type Place = {
  /** begins with the letters of its park, and stays for good: links, plans and messages name it */
  id: string
  kind: 'ride' | 'show' | 'food' | 'shop' | 'service' | 'camera'
  name: string
  text: string
  /** on the park's map, in hundredths of its width from the left and of its height from the top: beside a way, not in the lake */
  at: [x: number, y: number]
  /** a drawing of art/places: "cindora/wheel" */
  picture: string
  /** by the clocks there, "11:00" */
  hours?: { opens: string; closes: string }
  /** finer categories, which get no tab in the guide: "Thrill" */
  tags?: string[]
  facts?: Facts
  /** a page of data/pages.ts */
  link?: { label: string; page: string }

  /** of a ride: minutes in its line, or why there is none. Everything else is open */
  wait?: number | 'HOLD' | 'DELAYED' | 'TEMPORARILY_CLOSED' | 'CLOSED'
  /** of a ride, in centimetres: who may ride, and who is too small to ride alone */
  height?: { min?: number; max?: number; withAdultBelow?: number }
  /** of a ride: what becomes of a guest who asks the virtual queue for a time. Without it the ride is not in that queue */
  queue?: 'free' | 'sold out' | 'refused'

  /** of a camera: a stream, a picture or a page of this platform ("/media/…", "/pages/…"), or what another service knows it by */
  stream?: string
}

export type ParkEvent = {
  /** as a place's */
  id: string
  title: string
  text: string
  picture: string
  /** the first one counts most. Those that data/events.ts does not name are called after their id */
  categories: string[]
  /** without it, the event is announced and its time is not */
  times?: Times
  /** the id of its place */
  place?: string
  marks?: ('promoted' | 'featured' | 'trending')[]
  comeEarly?: true
  facts?: Facts
  link?: { label: string; page: string }
}

/** By the clocks of the park; a start lasts some minutes, also past midnight. */
export type Times =
  /** At "19:30" on these days: 0, the only one by default, is today or the first of a season. What may run past midnight has -1 too. */
  | { starts: string[]; lasts: number; days?: number[]; isAllDay?: true }
  /** Hours between two starts, day and night, so that one is on or soon to come whenever somebody looks: the latest, and those after it. */
  | { every: number; lasts: number; showings: number }

/** What else there is to know, each with its icon. The first three are made from a place's own members. */
export type Facts = { [label in keyof typeof factIcons]?: string }

/** drawings of art/icons */
export const factIcons = {
  'Ride height': 'ruler',
  'Adult required': 'users',
  Hours: 'clock',
  Pace: 'lightning',
  'Ride time': 'clock',
  'Good for': 'users',
  'Looks towards': 'compass',
} as const
