/*
 * Turns the parks' programme data into the event records, calendar and category list of a venue.
 * All three start from the same selection of events, so they agree about which events a venue has.
 * The calendar joins its parts by event id: schedules and marks refer to entries of its event
 * list.
 */
import type { ContentRecord } from '../../clients/content'
import type { BaseUrls } from '../baseUrls'
import { attributes } from './attributes'
import { contentImages } from './contentImages'
import type { ParkEvent } from './parks/park'
import { parks } from './parks/parkOf'
import { programmeStart } from './seasons'
import { showings } from './showings'

/** Names of event categories. For other ids, the app derives a name from the id. */
const categoryNames: { [id: string]: string } = {
  parades: 'Parades',
  shows: 'Shows',
  music: 'Music',
  families: 'Families',
  workshops: 'Workshops',
  walks: 'Walks',
}

const hasMark = (mark: 'promoted' | 'featured' | 'trending') => (event: ParkEvent) => Boolean(event.marks?.includes(mark))

/** The events of a venue. ZANO_ZAL, which stands for all parks, has their promoted events; it has no map, so these have no place. */
function programme(venueId: string) {
  // Goes through all parks, and those without this venue add nothing, so an unknown id gives an
  // empty list. Each event takes along its park's time zone, which the calendar needs to work out
  // showings.
  if (venueId !== 'ZANO_ZAL')
    return parks.flatMap(({ events, timeZone }) => (events[venueId] ?? []).map((event) => ({ ...event, timeZone })))
  return parks.flatMap(({ events, timeZone, venueId: park }) =>
    events[park]!.filter(hasMark('promoted')).map((event) => ({ ...event, timeZone, place: undefined })),
  )
}

export function events(venueId: string, { platform }: BaseUrls) {
  return programme(venueId).map((event) => {
    // Stays undefined for an event without a link, as does `callToAction`.
    const page = event.link && `${platform}/pages/${event.link.page}?venueId=${venueId}`
    return {
      id: event.id,
      title: event.title,
      description: event.text,
      promoted: hasMark('promoted')(event),
      suggestedArrival: event.comeEarly ? ('EARLY' as const) : ('ON_TIME' as const),
      images: contentImages('MAIN', `scenes/${event.picture}`),
      displayCategories: event.categories.map((id) => ({ id })),
      associatedPois: event.place ? [{ id: event.place }] : [],
      attributes: attributes(event.facts ?? {}),
      callToAction: event.link && { label: event.link.label, link: page, appNav: page },
    }
  })
}

/**
 * An event without `times` is still listed, but gets no schedule; one with several showings gets a
 * schedule for each.
 */
export function eventCalendar(venueId: string, baseUrls: BaseUrls): ContentRecord<'EventsSchedulesDto'> {
  const venueEvents = programme(venueId)
  const startMs = programmeStart(venueId)
  const marked = (mark: 'featured' | 'trending') => venueEvents.filter(hasMark(mark)).map(({ id }) => ({ eventId: id }))
  return {
    events: events(venueId, baseUrls),
    schedules: venueEvents.flatMap(({ id, times, timeZone }) =>
      times ? showings(times, timeZone, startMs).map((showing) => ({ eventId: id, ...showing })) : [],
    ),
    featuredEvents: marked('featured'),
    trendingEvents: marked('trending'),
  }
}

/**
 * Goes through the named categories rather than the used ones, so the reply keeps their order and
 * leaves out ids that have no name here.
 */
export function eventCategories(venueId: string): ContentRecord<'EventCategoriesDto'> {
  const used = new Set(programme(venueId).flatMap((event) => event.categories))
  return { categories: Object.entries(categoryNames).flatMap(([id, label]) => (used.has(id) ? [{ id, label }] : [])) }
}
