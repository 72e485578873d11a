import type { ContentRecord } from '../../clients/content'
import type { BaseUrls } from '../baseUrls'
import { localTimeIn } from '../clock'
import { attributes } from './attributes'
import { contentImages } from './contentImages'
import type { Facts, Park, Place } from './parks/park'
import { parkOf } from './parks/parkOf'
import { placesOf } from './parks/placesOf'
import { positionIn } from './parks/positionIn'

const kinds = {
  ride: { label: 'Ride', all: 'Rides', icon: 'wheel' },
  show: { label: 'Show', all: 'Shows', icon: 'mask' },
  food: { label: 'Food', all: 'Food', icon: 'burger' },
  shop: { label: 'Shop', all: 'Shops', icon: 'bag' },
  service: { label: 'Service', all: 'Services', icon: 'info' },
  camera: { label: 'Camera', all: 'Webcams', icon: 'video-camera' },
}

/** The category of the place's kind has an icon and becomes a tab in the guide. Tags are categories with neither. */
function categoriesOf({ kind, tags = [] }: Place, { venueId }: Park) {
  const category = (label: string) => ({ id: label.toUpperCase().replaceAll(' ', '') + venueId, label })
  const { all, icon } = kinds[kind]
  return [
    {
      ...category(all),
      displayOrder: 1 + Object.keys(kinds).indexOf(kind),
      displayMode: 'TAB' as const,
      images: contentImages('ICON', `icons/${icon}`),
    },
    ...tags.map((tag) => ({ ...category(tag), displayOrder: 10 })),
  ]
}

const timeFormat = new Intl.DateTimeFormat('en-US', { timeStyle: 'short', timeZone: 'UTC' })
const formatTime = (time: string) => timeFormat.format(new Date(`2000-01-01T${time}Z`))

/** The guide parses the height limits from this text. */
function heightText({ min, max }: NonNullable<Place['height']>) {
  if (min && max) return `${min} to ${max} cm`
  if (min) return `Minimum ${min} cm`
  return max ? `Up to ${max} cm` : undefined
}

const factsOf = ({ height = {}, hours, facts }: Place): Facts => ({
  'Ride height': heightText(height),
  'Adult required': height.withAdultBelow ? `Under ${height.withAdultBelow} cm` : undefined,
  Hours: hours && `${formatTime(hours.opens)} – ${formatTime(hours.closes)}`,
  ...facts,
})

/** The id of a ride in the virtual queue: "ember" for the place "cr-ember". */
export const queueId = ({ id }: Place) => id.slice(id.indexOf('-') + 1)

/** Whether a place is closed now, in the park's time zone. Opening hours may end after midnight. */
function isClosed({ hours }: Place, { timeZone }: Park) {
  if (!hours) return false
  const time = localTimeIn(timeZone).slice('2026-07-04T'.length, '2026-07-04T19:30'.length)
  const [isBegun, isOver] = [time >= hours.opens, time >= hours.closes]
  return hours.opens < hours.closes ? !isBegun || isOver : !isBegun && isOver
}

/** A ride on hold has no waiting time: with one, the app would show the ride as open. */
function statusOf(place: Place, park: Park) {
  const { id, wait } = place
  const byItsHours = isClosed(place, park) ? 'CLOSED' : 'OPEN'
  const operationalStatus = typeof wait === 'string' ? wait : byItsHours
  const waitMinutes = typeof wait === 'number' ? wait : undefined
  const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString()
  return {
    poiId: id,
    externalKey: queueId(place),
    isOpen: operationalStatus === 'OPEN',
    operationalStatus,
    waitTime: operationalStatus.endsWith('CLOSED') ? 0 : waitMinutes,
    lastChanged: minutesAgo(20),
    lastUpdateTime: minutesAgo(2),
  }
}

function extensionsOf(place: Place, park: Park, platform: string) {
  const { kind, picture, stream } = place
  if (stream) {
    const url = stream.startsWith('/') ? platform + stream : stream
    return [{ id: 'webcamExtension', value: { url, thumbnailUrl: `${platform}/media/cameras/${picture}.jpg` } }]
  }
  // the guide would show the status instead of the next showing
  if (kind === 'show') return []
  return [{ id: 'internalLegacyCurrentStatus', value: statusOf(place, park) }]
}

export function points(venueId: string, { platform }: BaseUrls): ContentRecord<'PagePointOfInterestDto'> {
  const park = parkOf(venueId)
  if (!park) return { content: [] }

  const content = placesOf(park).map((place) => {
    const { id, kind, name, text, at, picture, link } = place
    return {
      id,
      name,
      title: name,
      description: text,
      state: 'ACTIVE' as const,
      type: { id: kind, label: kinds[kind].label },
      location: positionIn(park, at),
      images: contentImages('MAIN', `places/${picture}`),
      displayCategories: categoriesOf(place, park),
      attributes: attributes(factsOf(place)),
      callsToAction: link && [{ label: link.label, link: `${platform}/pages/${link.page}?venueId=${venueId}` }],
      extensions: extensionsOf(place, park, platform),
    }
  })
  return { content: content.sort((a, b) => a.name.localeCompare(b.name)) }
}

export function pointCategories(venueId: string): ContentRecord<'CategoryListResponse'> {
  const park = parkOf(venueId)
  const categories = park?.places.flatMap((place) => categoriesOf(place, park)) ?? []
  const categoriesById = new Map(categories.map((category) => [category.id, category]))
  return { content: [...categoriesById.values()].sort((a, b) => a.displayOrder - b.displayOrder) }
}
