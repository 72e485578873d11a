import { useZuActivePalette } from '@core/brand/palettes'
import {
  buildPoiColours,
  getEventsForPoi,
  indexEventsByPoi,
  PoiListCmp,
  PoiPopup,
  resolvePoiStatus,
  resolvePoiTextStyles,
  type TipboardConfig,
  type TipboardEvent,
  type TipboardPoi,
} from '@guide'
import { useState } from 'react'
import { View } from 'react-native'
import { marivelVenue } from '../../libs/venues/marivel/venue'
import { eventCalendar } from '../../services/data/events'
import { points } from '../../services/data/points'

const addresses = { platform: 'http://platform.test', shop: '' }
const { venueId, tipboard: config = {} } = marivelVenue
const pois = points(venueId, addresses).content as TipboardPoi[]
const { events = [], schedules = [] } = eventCalendar(venueId, addresses)
const shows = events.map((event) => ({ ...event, schedules: schedules.filter(({ eventId }) => eventId === event.id) })) as TipboardEvent[]

const cut = (weight: string) => ({ fontFamily: `Sora-${weight}` })
const textStyles = {
  headline: cut('Bold'),
  cardTitle: cut('SemiBold'),
  cardMeta: cut('Medium'),
  eyebrow: cut('SemiBold'),
  body: cut('Regular'),
  bodyMedium: cut('Medium'),
  bodyBold: cut('Bold'),
  button: cut('Bold'),
  caption: cut('Medium'),
}

/** The park guide in the colours of the brand, without the app around it. */
export function Guide() {
  const { textPrimary, textSecondary, ...palette } = useZuActivePalette()
  const colours = buildPoiColours({ theme: { colors: { ...palette, primaryText: textPrimary, secondaryText: textSecondary } } })
  const [poi, setPoi] = useState<TipboardPoi>()
  const close = () => setPoi(undefined)
  return (
    <View style={{ flex: 1 }}>
      <PoiListCmp
        pois={pois}
        events={shows}
        config={config as TipboardConfig}
        colours={colours}
        textStyles={textStyles}
        lastUpdated={Date.now()}
        hideHero
        venueMode="in-venue"
        userLocation={{ lat: 48.6, lon: 15.4 }}
        onPoiPress={setPoi}
        onOpenVenueMap={close}
        onOpenEventsList={close}
        onOpenWebcams={close}
      />
      <PoiPopup
        poi={poi}
        visible={Boolean(poi)}
        events={poi && getEventsForPoi(poi.id, indexEventsByPoi(shows))}
        status={poi && resolvePoiStatus(poi)}
        colours={colours}
        text={resolvePoiTextStyles(textStyles)}
        showVenueMap
        venueMode="in-venue"
        onClose={close}
        onViewOnMap={close}
        onOpenEvent={close}
      />
    </View>
  )
}
