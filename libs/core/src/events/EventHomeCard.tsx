import { useFirstColour } from '@core/brand/useLook'
import { selectAllEvents, selectAreEventsLoaded, selectTrendingEventsHydrated } from '@core/points/event'
import { navigateToEventDetail } from '@core/points/navigation'
import { noFallback, useBlobImageFile } from '@core/state/content/useBlob'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'
import { HomeCardRow } from '@core/ui/HomeCardRow'
import { OfflineState } from '@core/ui/OfflineState'
import { ZuText } from '@core/ui/ZuText'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { fullSizeImageUrl, resolveMainImage } from '@events/eventImages'
import { useNow } from '@events/times/now'
import { findStart } from '@events/times/scheduleLabels'
import { useNavigation } from '@react-navigation/native'
import { RemoteImage, type RemoteImageSource } from '@widgets/RemoteImage'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { chooseHomeEvents } from './chooseHomeEvents'
import { formatStartDate } from './formatStartDate'

type EventHomeCardProps = { testID?: string; isDark?: boolean }

/** Home card with a few of the venue's events. */
export function EventHomeCard({ testID, isDark = false }: EventHomeCardProps) {
  const navigation = useNavigation()
  const events = useAppSelector(selectAllEvents)
  const trending = useAppSelector(selectTrendingEventsHydrated)
  const areEventsLoaded = useAppSelector(selectAreEventsLoaded)
  const { isConnected } = useInternetAvailability()
  const surface = useFirstColour('colourCard', 'canvas', '#FFFFFF')
  const tint = useFirstColour(...(isDark ? ['colourWhite', '#FFFFFF'] : ['colourLink', 'link', '#449CCB']))
  const foreground = useFirstColour('textPrimary', '#000000')

  const now = useNow()
  const shown = chooseHomeEvents(events, trending, now)
  const errorText = { component: isDark ? 'EventsDark' : 'Events', element: 'errorText' }
  const unavailable = { ...errorText, textId: 'EventsCurrentlyUnavailable' }
  let notice: ReactNode
  if (isConnected === false) notice = <OfflineState text={unavailable} />
  else if (!isConnected || !areEventsLoaded) notice = <ZuText {...unavailable} />
  else if (!shown.length) notice = <ZuText {...errorText} textId="EventsNoEventsListedForToday" style={{ color: foreground }} />
  return (
    <HomeCardRow
      testID={testID}
      textId="Events"
      isDark={isDark}
      background={surface}
      tint={tint}
      accent={tint}
      items={shown}
      keyOf={({ id }) => id}
      render={(event) => <EventItem event={event} now={now} surface={surface} />}
      onPress={(event) => navigateToEventDetail(event)}
      onPressAll={events.length > 1 ? () => navigation.navigate('EventListScreen') : undefined}
      notice={notice}
    />
  )
}

function EventItem({ event, now, surface }: { event: EventWithSchedules; now: Date; surface?: string }) {
  const image = useBlobImageFile(fullSizeImageUrl(resolveMainImage(event, { fallbackToFirst: true })), noFallback)
  return (
    <View className="gap-1">
      <RemoteImage source={image as RemoteImageSource | undefined} className="aspect-[2] w-full rounded-2xl" />
      <View className="w-[96%] pt-1">
        <ZuText component="Events" element="eventsTitle" text={event.title} on={surface} numberOfLines={2} />
      </View>
      <ZuText component="Events" element="startDate" text={formatStartDate(findStart(event, now), now)} />
    </View>
  )
}
