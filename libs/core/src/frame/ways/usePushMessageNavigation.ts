import { fetchAllMessagesAsync, selectAllExperiencesSorted, setCurrentMessage, setMessageIsRead } from '@core/messages/experience'
import { MessageTrackerAction, putMessageActionTracker } from '@core/messages/messageReports'
import type { MessageData } from '@core/messages/messages'
import { selectIsVenueBlockedBySchedule } from '@core/state/content/homeCardOrder'
import { clearSelectedVenue, selectAvailableVenues, selectSelectedVenue, setSelectedVenue } from '@core/state/content/venueSelection'
import { selectAuthState } from '@core/state/session/auth'
import { selectHasOnboarded } from '@core/state/session/permissions'
import { selectBrandVenueId } from '@core/state/store/app'
import { type StoreApi, useAppSelector, useAppStore } from '@core/state/store/store'
import { zuAlert } from '@core/ui/zuAlert'
import { clearNotifications, onPushOpened } from '@device/notifications'
import { useEffect, useState } from 'react'
import { openAtBrandLevel, openInNewTabs, openInTabs } from './openInTabs'

/** The one id that the sender's several services put in different places. */
const messageIdOf = ({ i, messageId, id }: Record<string, unknown>) => i ?? messageId ?? id

/** Opens the message behind a tapped notification, as soon as the app can. */
export function usePushMessageNavigation({ navReady }: { navReady: boolean }) {
  const store = useAppStore()
  const [tapped, setTapped] = useState<{ messageId: string }>()
  const isAuthenticated = useAppSelector(selectAuthState) === 'authenticated'
  const canOpen = useAppSelector(selectHasOnboarded) && isAuthenticated && navReady

  useEffect(
    () =>
      onPushOpened(({ data }) => {
        const id = messageIdOf(data)
        if (id) setTapped({ messageId: String(id) })
      }),
    [],
  )

  useEffect(() => {
    if (!tapped || !canOpen) return
    const attempt = () => {
      const message = selectAllExperiencesSorted(store.getState()).find(({ id, msgId }) =>
        [id, msgId].map(String).includes(tapped.messageId),
      )
      if (message) openMessage(store, message)
      return Boolean(message)
    }
    if (attempt()) return setTapped(undefined)

    // the push is faster than the message it is about
    let isGone = false
    store.dispatch(fetchAllMessagesAsync()).then(() => {
      if (isGone) return
      if (!attempt()) console.warn('[PushNav] Target message not found')
      setTapped(undefined)
    })
    return () => {
      isGone = true
    }
  }, [tapped, canOpen, store])
}

/** A message counts as read only once it is on the screen. */
function openMessage(store: StoreApi, message: MessageData) {
  if (!showMessage(store, message)) return
  store.dispatch(setMessageIsRead({ messageId: message.id }))
  putMessageActionTracker(store.getState(), { ...message, id: message.msgId ?? message.id }, MessageTrackerAction.Read)
  clearNotifications().catch(() => {})
}

/** In the venue that the message is about, the brand level among them. False where the guest cannot go there now. */
function showMessage({ getState, dispatch }: StoreApi, message: MessageData): boolean {
  const state = getState()
  const venues = selectAvailableVenues(state)
  const selected = selectSelectedVenue(state)
  const target = { screen: 'MessagingScreen', params: { screen: 'FullScreenMessage', params: { messageId: message.id } } } as const

  dispatch(setCurrentMessage({ message }))
  if (venues.length > 1 && message.venueId === selectBrandVenueId(state)) {
    if (selected) dispatch(clearSelectedVenue())
    openAtBrandLevel(target)
    return true
  }
  const venue = venues.find(({ venueId }) => venueId === message.venueId)
  if (!venue || venue.venueId === selected?.venueId) {
    openInTabs('Home', target)
    return true
  }
  if (selectIsVenueBlockedBySchedule(state, venue.venueId)) {
    zuAlert('VenueNotAvailableTitle', 'VenueNotAvailableMessage')
    return false
  }
  dispatch(setSelectedVenue(venue))
  openInNewTabs('Home', target)
  return true
}
