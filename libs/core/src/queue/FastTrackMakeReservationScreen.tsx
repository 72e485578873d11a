import { useZuActivePalette } from '@core/brand/palettes'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { InlineError } from '@core/ui/InlineError'
import type { Routes } from '@core/ui/navigation/routes'
import { useCloseScreen } from '@core/ui/navigation/useCloseScreen'
import { useProfileLoginButtonBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { GuestQuestion } from './GuestQuestion'
import { getGuestCountConfig } from './guestCount'
import { isReservationOf } from './isReservationOf'
import { QueueButton } from './QueueButton'
import { QueueLoading } from './QueueLoading'
import { ReplaceReservationsModal } from './ReplaceReservationsModal'
import { RideBanner } from './RideBanner'
import { selectReservationAfterLostResponse } from './tandri'
import { submitTandriActionAsync } from './tandriActions'
import type { TandriAction } from './tandriResources'
import { useReserve } from './useReserve'
import { useTandriAttraction } from './useTandriAttraction'
import { useTandriReservations } from './useTandriResource'

const component = 'FastTrackReservation'

/** Reserves a ride for a group. The screen of the reservation then replaces this one. */
export function FastTrackMakeReservationScreen() {
  const { attractionId } = useRoute<RouteProp<Routes, 'FastTrackMakeReservationScreen'>>().params
  const attraction = useTandriAttraction(attractionId)
  const { bottomOffset: coveredHeight } = useProfileLoginButtonBottomOffset()
  const close = useCloseScreen()
  const showReservation = useShowReservation()
  const { question, isBusy, error, reserve, answer } = useReserve(attractionId, showReservation)

  const ready = useTandriReservations()?.items.find((item) => isReservationOf(attractionId)(item) && item.data.state === 'ready')
  const unconfirmed = useAppSelector((state) => selectReservationAfterLostResponse(state, attractionId))
  const existing = ready ?? unconfirmed
  const openReservation = useEffectEvent(showReservation)
  const existingId = existing?.data.id
  useEffect(() => {
    if (existingId) openReservation(existingId)
  }, [existingId])

  if (!attraction || existing) return <QueueLoading />

  const { name, wait_time_mins } = attraction.data
  const action = attraction.actions?.find(({ type }) => type === 'attraction_reserve_main')
  const otherActions = attraction.actions?.filter(({ type, text, title }) => type !== 'attraction_reserve_main' && (text || title)) ?? []
  return (
    <ScrollView className="flex-1 bg-white" contentContainerStyle={{ paddingBottom: coveredHeight + 12 }}>
      <RideBanner ride={attraction} />
      <View className="gap-6 p-6">
        <View className="gap-1">
          <ZuText component={component} element="attractionName" text={name} />
          {wait_time_mins !== undefined && (
            <ZuText component={component} element="waitTime" text={`${Math.round(wait_time_mins)} min wait`} />
          )}
        </View>
        {error && action && <InlineError text={{ component, element: 'error', text: error }} />}
        {action ? (
          <ReserveForm action={action} isBusy={isBusy} onReserve={(body) => reserve(action, body)} />
        ) : (
          <ZuText component={component} element="unavailable" textId="FastTrackNotReservable" />
        )}
        {otherActions.map((other) => (
          <OtherAction key={other.key ?? other.href} action={other} />
        ))}
      </View>
      {question && <ReplaceReservationsModal action={question} submitting={isBusy} onConfirm={answer} onCancel={close} />}
    </ScrollView>
  )
}

/** Opens the reservation only once, although both the response and the list of reservations may trigger it. */
function useShowReservation() {
  const navigation = useNavigation()
  const hasOpened = useRef(false)
  return (reservationId: string) => {
    if (hasOpened.current) return
    hasOpened.current = true
    navigation.dispatch(StackActions.replace('FastTrackUseReservationScreen', { reservationId }))
  }
}

type ReserveFormProps = { action: TandriAction; isBusy: boolean; onReserve: (body: object) => void }

function ReserveForm({ action, isBusy, onReserve }: ReserveFormProps) {
  const guests = getGuestCountConfig(action)
  const [chosen, setChosen] = useState<number>()
  const count = chosen ?? guests?.default ?? 1
  return (
    <>
      {guests && <GuestQuestion title={guests.title} value={count} min={guests.min} max={guests.max} onChange={setChosen} />}
      <QueueButton
        component={component}
        element="buttonText"
        label={action.submit ?? 'Reserve'}
        busy={isBusy}
        onPress={() => onReserve(guests ? { guest_count: count } : (action.data ?? {}))}
      />
    </>
  )
}

/** A button that sends another action of the ride. Shows neither errors nor follow-up questions; the ride updates when it is refetched. */
function OtherAction({ action }: { action: TandriAction }) {
  const dispatch = useAppDispatcher()
  const { primary } = useZuActivePalette()
  return (
    <QueueButton
      component={component}
      element="extraButtonText"
      label={action.text ?? action.label ?? action.title}
      outline={primary}
      disabled={action.disabled}
      onPress={() => dispatch(submitTandriActionAsync({ action, body: action.data ?? {} }))}
    />
  )
}
