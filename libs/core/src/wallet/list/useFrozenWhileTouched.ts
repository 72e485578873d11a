import { useLayoutEffect, useState } from 'react'

/** How long the list stays frozen after a touch. Browsers report a press only after the touch has ended. */
const pressDelayMs = 100

function createTouchTracker() {
  let isTouched = false
  let releaseTimer: ReturnType<typeof setTimeout> | undefined
  let onRelease = () => {}

  function touch() {
    clearTimeout(releaseTimer)
    isTouched = true
  }
  function release() {
    clearTimeout(releaseTimer)
    releaseTimer = setTimeout(() => {
      isTouched = false
      onRelease()
    }, pressDelayMs)
  }
  return {
    // on Android a touch ends when a drag begins
    touchHandlers: { onTouchStart: touch, onScrollBeginDrag: touch, onTouchEnd: release, onTouchCancel: release, onScrollEndDrag: release },
    whenReleased(next: () => void) {
      onRelease = next
      if (!isTouched) next()
    },
  }
}

/**
 * Returns the latest value, but keeps the previous one while the guest touches the list that has these `touchHandlers`. Otherwise they
 * might press an item that has just moved under their finger. `latest` must be the same object until its content changes, or this renders
 * endlessly.
 */
export function useFrozenWhileTouched<Value extends object>(latest: Value) {
  const [tracker] = useState(createTouchTracker)
  const [shown, show] = useState(latest)
  useLayoutEffect(() => tracker.whenReleased(() => show(latest)), [tracker, latest])
  return { shown, touchHandlers: tracker.touchHandlers }
}
