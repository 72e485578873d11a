import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { appState } from '@device/appState'
import { delay } from '@device/delay'
import { withFallbackAfter } from '@device/withFallbackAfter'
import { useEffect, useRef, useState } from 'react'
import { isReservationOf } from './isReservationOf'
import { answerCame, answerLost, selectIsUnanswered, selectTandriReservations, selectUnansweredReservation } from './tandri'
import { beginEpoch, fetchReservationsAsync, submitTandriActionAsync } from './tandriActions'
import type { TandriAction } from './tandriResources'

const retryIntervalMs = 3000
/** In ms: how long a guest waits to learn what came of a press whose answer was lost. */
const lookupTimeoutMs = 30_000

/** The service refuses, or the guest has left. After any other failure the time may be reserved, and only the answer was lost. */
const settled: (string | undefined)[] = ['TandriActionError', 'FormerGuestError']

/**
 * Reserves a time for a ride. The service may have a `question` first. `onReserved` is told of a reservation that the service has
 * confirmed; one whose answer was lost is found by `selectUnansweredReservation`.
 */
export function useReserve(attractionId: string, onReserved: (reservationId: string) => void) {
  const { dispatch, getState } = useAppStore()
  const ride = { venueId: useAppSelector(selectVenueId) ?? '', attractionId }
  const [question, setQuestion] = useState<TandriAction>()
  const [error, setError] = useState<string>()
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  /** Repeated until it succeeds, or until `end`. */
  async function readReservations(end = Number.POSITIVE_INFINITY) {
    while (isOpen.current && Date.now() < end) {
      const outcome = await dispatch(fetchReservationsAsync())
      if (fetchReservationsAsync.fulfilled.match(outcome)) return outcome.payload.reservations.items
      if (outcome.payload?.isGone) return []
      // a dead spot may last, and the phone be put away meanwhile
      do await delay(retryIntervalMs)
      while (isOpen.current && appState() === 'background')
    }
  }

  /** Nothing when they cannot be read in time. */
  function readInTime() {
    // not to wait for an earlier read, which may hang
    beginEpoch()
    return withFallbackAfter(readReservations(Date.now() + lookupTimeoutMs), lookupTimeoutMs, undefined)
  }

  const isFound = () => Boolean(selectUnansweredReservation(getState(), attractionId))

  const [isBusy, submit] = useAsyncAction(async (action: TandriAction, body: object, failure: string) => {
    setError(undefined)
    // who asks again for what he has got already would be asked to swap it for itself
    if (selectIsUnanswered(getState(), attractionId) && !(await readInTime())) return setError(failure)
    if (isFound()) return

    const held = selectTandriReservations(getState())?.items.map(({ data }) => data.id) ?? []
    const outcome = await dispatch(submitTandriActionAsync({ action, body }))
    if (submitTandriActionAsync.fulfilled.match(outcome)) {
      dispatch(answerCame(ride))
      const next = outcome.payload.result.action
      setQuestion(next)
      const reservation = !next && (await readReservations())?.find(isReservationOf(attractionId))
      if (reservation && isOpen.current) onReserved(reservation.data.id)
      return
    }

    setQuestion(undefined)
    if (!settled.includes(outcome.error.name)) {
      dispatch(answerLost({ ...ride, held }))
      await readInTime()
    }
    if (!isFound()) setError(failure)
  })

  return {
    question,
    isBusy,
    error,
    reserve: (action: TandriAction, body: object) => submit(action, body, 'Could not make reservation. Please try again.'),
    answer: (chosen: object[]) =>
      question && submit(question, { replace_reservations: chosen }, 'Could not replace reservations. Please try again.'),
  }
}
