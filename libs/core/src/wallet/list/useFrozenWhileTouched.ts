import { useLayoutEffect, useState } from 'react'

/** Browsers report a press only after the touch has ended. */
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
    // on Android a touch ends when a drag begins
    touches: { onTouchStart: touch, onScrollBeginDrag: touch, onTouchEnd: lift, onTouchCancel: lift, onScrollEndDrag: lift },
    whenAway(next: () => void) {
      work = next
      if (!isOn) next()
    },
  }
}

/**
 * Returns the latest value, but keeps the previous one while the guest touches the list that has these `touches`. Otherwise they might
 * press an item that has just moved under their finger.
 */
export function useFrozenWhileTouched<Value extends object>(latest: Value) {
  const [finger] = useState(createFinger)
  const [shown, show] = useState(latest)
  useLayoutEffect(() => finger.whenAway(() => show(latest)), [finger, latest])
  return { shown, touches: finger.touches }
}
