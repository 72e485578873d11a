/*
 * Merges the record tables of the single topics into one flat table, so that a record can refer by
 * name to one from another topic, as `VenueHoursDto` does to `OwnerDto` and `ScheduleGroupDto`.
 */
import { apps } from './records/apps'
import { attributes } from './records/attributes'
import { beacons } from './records/beacons'
import { categories } from './records/categories'
import { customers } from './records/customers'
import { events } from './records/events'
import { geofences } from './records/geofences'
import { hours } from './records/hours'
import { images } from './records/images'
import { information } from './records/information'
import { maps } from './records/maps'
import { navigation } from './records/navigation'
import { pages } from './records/pages'
import { places } from './records/places'
import { points } from './records/points'
import { pointTypes } from './records/pointTypes'
import { schedules } from './records/schedules'
import { themes } from './records/themes'
import { values } from './records/values'
import { venues } from './records/venues'

/**
 * Record names have to be unique across all topics: with a duplicate, the later spread silently
 * replaces the earlier one. The literal types of the members come from the `as const` in each
 * topic's file; the one here cannot restore them.
 */
export const records = {
  ...apps,
  ...attributes,
  ...beacons,
  ...categories,
  ...customers,
  ...events,
  ...geofences,
  ...hours,
  ...images,
  ...information,
  ...maps,
  ...navigation,
  ...pages,
  ...places,
  ...points,
  ...pointTypes,
  ...schedules,
  ...themes,
  ...values,
  ...venues,
} as const
