import { useLayoutEffect, useState } from 'react'

/** In ms. A browser tells of a press only after the finger has gone. */
const pressDelayMs = 100

function createFinger() {
  let isOn = false
  let lifting: ReturnType<typeof setTimeout> | undefined
  let work = () => {}

  function touch() {
    clearTimeout(lifting)
    isOn = true
  }
  function lift() {
    clearTimeout(lifting)
    lifting = setTimeout(() => {
      isOn = false
      work()
    }, pressDelayMs)
  }
  return {
    // on Android a touch ends when it becomes a drag
    touches: { onTouchStart: touch, onScrollBeginDrag: touch, onTouchEnd: lift, onTouchCancel: lift, onScrollEndDrag: lift },
    whenAway(next: () => void) {
      work = next
      if (!isOn) next()
    },
  }
}

/**
 * The latest value, but for as long as a finger is on the list that is given `touches`, the one that it found there: else the guest
 * presses what has just come in the place of what he meant.
 */
export function useFrozenWhileTouched<Value extends object>(latest: Value) {
  const [finger] = useState(createFinger)
  const [shown, show] = useState(latest)
  useLayoutEffect(() => finger.whenAway(() => show(latest)), [finger, latest])
  return { shown, touches: finger.touches }
}
