import { onReconnect } from '@widgets/onReconnect'
import { useEffect, useRef, useState } from 'react'
import { forgetDead, isDead, isSmallIconUri, isUriCached, rememberDead, rememberLoaded } from './imageCache'
import { takeLoadSlot } from './loadSlots'

const maxAttempts = 3
const retryDelayMs = 700

const rendersImmediately = (uri: string) => isUriCached(uri) || isSmallIconUri(uri)
const needsSlot = (uri: string) => !rendersImmediately(uri) && !isDead(uri)

function stateOf(uri: string) {
  return { uri, attempt: 0, imageKey: `${uri}-0`, mayRender: rendersImmediately(uri), loaded: rendersImmediately(uri), failed: isDead(uri) }
}

/** Manages the loading of an image: when it may start, and retries after a failure. */
export function useImageRetry(uri = '') {
  const [state, setState] = useState(() => stateOf(uri))
  // during render, because a recycled row must not show the image of the previous place
  if (state.uri !== uri) setState(stateOf(uri))

  const [restarts, setRestarts] = useState(0)
  const { failed } = state
  useEffect(() => {
    if (!failed) return
    return onReconnect(() => {
      forgetDead(uri)
      setRestarts((last) => last + 1)
    })
  }, [uri, failed])

  const releaseSlot = useRef<() => void>(undefined)
  const retryTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `restarts` triggers a new attempt
  useEffect(() => {
    // a list that was hidden by `Activity` has its old state: meanwhile its images may have loaded, or may be requested again
    setState((current) => (current.mayRender === rendersImmediately(uri) && current.failed === isDead(uri) ? current : stateOf(uri)))
    const begin = () => setState((current) => (current.uri === uri ? { ...current, mayRender: true } : current))
    releaseSlot.current = uri && needsSlot(uri) ? takeLoadSlot(begin) : undefined
    return () => {
      clearTimeout(retryTimer.current)
      releaseSlot.current?.()
    }
  }, [uri, restarts])

  const update = (changes: Partial<typeof state>) => setState((current) => (current.uri === uri ? { ...current, ...changes } : current))
  const giveUp = () => {
    update({ failed: true, loaded: false })
    releaseSlot.current?.()
  }

  return {
    state: { attempt: state.attempt, imageKey: state.imageKey },
    shouldRender: state.mayRender,
    failed,
    loaded: state.loaded,
    onLoad() {
      rememberLoaded(uri)
      update({ failed: false, loaded: true })
      releaseSlot.current?.()
    },
    onError() {
      // another component has used up the attempts
      if (isDead(uri)) return giveUp()
      const attempt = state.attempt + 1
      if (attempt === maxAttempts) {
        rememberDead(uri)
        return giveUp()
      }
      clearTimeout(retryTimer.current)
      retryTimer.current = setTimeout(() => update({ attempt, imageKey: `${uri}-${attempt}-${Date.now()}` }), retryDelayMs * attempt)
    },
  }
}
