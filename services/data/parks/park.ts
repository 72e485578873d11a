/** Describes a park. Its points, categories, events, map, queue and cameras are generated from this. */
export type Park = {
  /** also the name of its image folders: /media/places/cindora/… */
  id: string
  name: string
  venueId: string
  timeZone: string
  /** In degrees and metres. Guests inside it are "at the venue". The map shows the square around it. */
  circle: { latitude: number; longitude: number; radius: number }
  /** mirrors the paths and the lake on the map from left to right; choose the positions of places accordingly */
  isMirrored?: true
  places: Place[]
  /** Events by venue: those of the park itself, and those of an event venue inside it. */
  events: { [venueId: string]: ParkEvent[] }
}

export type Place = {
  /** begins with the park's abbreviation; never change it, because links, plans and messages refer to it */
  id: string
  kind: 'ride' | 'show' | 'food' | 'shop' | 'service' | 'camera'
  name: string
  text: string
  /** position on the map, in percent from the left and the top; must be next to a path and not in the lake */
  at: [x: number, y: number]
  /** a drawing in art/places, such as "cindora/wheel" */
  picture: string
  /** local times such as "11:00" */
  hours?: { opens: string; closes: string }
  /** additional categories without a tab in the guide, such as "Thrill" */
  tags?: string[]
  facts?: Facts
  /** `page` is a key in data/pages.ts */
  link?: { label: string; page: string }

  /** for rides: waiting time in minutes, or the reason why there is none */
  wait?: number | 'HOLD' | 'DELAYED' | 'TEMPORARILY_CLOSED' | 'CLOSED'
  /** for rides: height limits in centimetres */
  height?: { min?: number; max?: number; withAdultBelow?: number }
  /** for rides in the virtual queue: whether guests can reserve a time; "refused" offers times, but rejects every reservation */
  queue?: 'free' | 'sold out' | 'refused'

  /** for cameras: a stream, image or page on this platform ("/media/…", "/pages/…"), or a URL or id of another service ("hdrelay.cam-5") */
  stream?: string
}

export type ParkEvent = {
  /** begins with the abbreviation of its venue; never change it, as with places */
  id: string
  title: string
  text: string
  picture: string
  /** main category first; for ids without a name in data/events.ts, the app derives one from the id */
  categories: string[]
  /** missing if the event is announced without a time */
  times?: Times
  /** id of the place where it happens */
  place?: string
  marks?: ('promoted' | 'featured' | 'trending')[]
  comeEarly?: true
  facts?: Facts
  link?: { label: string; page: string }
}

/** Showings in the park's local time. `lasts` is in minutes. A showing may end after midnight. */
export type Times =
  /**
   * Starts at times such as "19:30" on the given days. Day 0, the default, is today or the first day of the season. If a showing can run
   * past midnight, add day -1: otherwise it is no longer listed from then on.
   */
  | { starts: string[]; lasts: number; days?: number[]; isAllDay?: true }
  /** Starts every `every` hours, day and night. Lists `showings` of them: the latest and the next ones, so there is always one to see. */
  | { every: number; lasts: number; showings: number }

/** Additional facts, each with an icon. For places, the first three are derived from other members. */
export type Facts = { [label in keyof typeof factIcons]?: string }

/** names of drawings in art/icons */
export const factIcons = {
  'Ride height': 'ruler',
  'Adult required': 'users',
  Hours: 'clock',
  Pace: 'lightning',
  'Ride time': 'clock',
  'Good for': 'users',
  'Looks towards': 'compass',
} as const
