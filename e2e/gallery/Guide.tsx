/*
 * Joins the guide's list and its popup over the data of one venue. The module converts points and
 * events once at load; the component keeps the pressed point in state, which opens the popup. The
 * data stays that of Marivel whatever the hash says, so "night/guide" shows its points in another
 * brand's colours.
 */
import { toTipboardPoi } from '@core/guide/toTipboardPoi'
import { useGuideLook } from '@core/guide/useTipboardTheme'
import type { PoiRecord } from '@core/points/poiRecord'
import { getEventsForPoi, indexEventsByPoi, PoiListCmp, PoiPopup, resolvePoiStatus, type TipboardEvent, type TipboardPoi } from '@guide'
import { useState } from 'react'
import { marivelVenue } from '../../libs/venues/marivel/venue'
import { eventCalendar } from '../../services/data/events'
import { points } from '../../services/data/points'

/**
 * The empty default lets the popup's status read the features below even if the venue has no
 * settings.
 */
const { venueId, tipboard = {} } = marivelVenue
const urls = { platform: 'http://platform.test', shop: '' }
const pois = (points(venueId, urls).content as PoiRecord[]).map(toTipboardPoi([]))
const { events = [], schedules } = eventCalendar(venueId, urls)
/**
 * Gives each event its own schedules, matched by event id. Without any schedules, the field is
 * undefined.
 */
const shows = events.map((event) => ({ ...event, schedules: schedules?.filter(({ eventId }) => eventId === event.id) })) as TipboardEvent[]

/** The park guide in the colours of the selected brand, at full window width. */
export function Guide() {
  const { colours, textStyles, text } = useGuideLook()
  // Undefined means that no point is open; the popup's events and status are then skipped too.
  const [poi, setPoi] = useState<TipboardPoi>()
  const close = () => setPoi(undefined)
  return (
    <>
      <PoiListCmp
        pois={pois}
        events={shows}
        config={tipboard}
        colours={colours}
        textStyles={textStyles}
        lastUpdated={Date.now()}
        hideHero
        venueMode="in-venue"
        onPoiPress={setPoi}
        onOpenVenueMap={close}
        onOpenWebcams={close}
      />
      <PoiPopup
        poi={poi}
        visible={Boolean(poi)}
        events={poi && getEventsForPoi(poi.id, indexEventsByPoi(shows))}
        status={poi && resolvePoiStatus(poi, tipboard.features?.waitTimes)}
        colours={colours}
        text={text}
        showVenueMap
        venueMode="in-venue"
        onClose={close}
        onViewOnMap={close}
      />
    </>
  )
}
