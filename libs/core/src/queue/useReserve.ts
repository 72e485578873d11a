import { useAppDispatcher } from '@core/state/store/store'
import { useOneAtATime } from '@core/ui/useOneAtATime'
import { useEffect, useRef, useState } from 'react'
import { fetchReservationsAsync, submitTandriActionAsync } from './tandriActions'
import type { TandriAction, TandriReservation } from './tandriResources'

const againAfter = 3000

/** A ride's own reservation, not a single ride that was bought. */
export const isReservationOf = (attractionId: string) => (reservation: TandriReservation) =>
  reservation.data.attraction_id === attractionId && !reservation.data.item_type

/** Makes a reservation for a ride, with the questions that the service has before it. `onReserved` is given the newest one. */
export function useReserve(attractionId: string, onReserved: (reservationId: string) => void) {
  const dispatch = useAppDispatcher()
  const [question, setQuestion] = useState<TandriAction>()
  const [error, setError] = useState<string>()
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  /** It is made: a read that fails is no reason to say that it is not, and is repeated. */
  async function findReservation() {
    while (isOpen.current) {
      const outcome = await dispatch(fetchReservationsAsync())
      if (fetchReservationsAsync.fulfilled.match(outcome)) return outcome.payload.reservations.items.find(isReservationOf(attractionId))
      if (outcome.payload) return undefined
      await new Promise((over) => setTimeout(over, againAfter))
    }
  }

  const [isBusy, submit] = useOneAtATime(async (action: TandriAction, body: object, failure: string) => {
    setError(undefined)
    const outcome = await dispatch(submitTandriActionAsync({ action, body }))
    const isDone = submitTandriActionAsync.fulfilled.match(outcome)
    const next = isDone ? outcome.payload.result.action : undefined
    setQuestion(next)
    if (!isDone) return setError(failure)
    const reservation = !next && (await findReservation())
    if (reservation && isOpen.current) onReserved(reservation.data.id)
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
