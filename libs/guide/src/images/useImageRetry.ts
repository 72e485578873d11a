import { onReconnect } from '@widgets/onReconnect'
import { useEffect, useRef, useState } from 'react'
import { forgetDead, isDead, isSmallIconUri, isUriCached, rememberDead, rememberLoaded } from './imageCache'
import { takeLoadSlot } from './loadSlots'

const maxAttempts = 3
const retryDelayMs = 700

const isQuick = (uri: string) => isUriCached(uri) || isSmallIconUri(uri)
const needsSlot = (uri: string) => !isQuick(uri) && !isDead(uri)

function stateOf(uri: string) {
  return { uri, attempt: 0, imageKey: `${uri}-0`, mayRender: isQuick(uri), loaded: isQuick(uri), failed: isDead(uri) }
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
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `restarts` triggers a new attempt
  useEffect(() => {
    // a list that was hidden by `Activity` has its old state: meanwhile its images may have loaded, or may be requested again
    setState((now) => (now.mayRender === isQuick(uri) && now.failed === isDead(uri) ? now : stateOf(uri)))
    const begin = () => setState((now) => (now.uri === uri ? { ...now, mayRender: true } : now))
    releaseSlot.current = uri && needsSlot(uri) ? takeLoadSlot(begin) : undefined
    return () => {
      clearTimeout(retry.current)
      releaseSlot.current?.()
    }
  }, [uri, restarts])

  const change = (changes: Partial<typeof state>) => setState((now) => (now.uri === uri ? { ...now, ...changes } : now))
  const giveUp = () => {
    change({ failed: true, loaded: false })
    releaseSlot.current?.()
  }

  return {
    state: { attempt: state.attempt, imageKey: state.imageKey },
    shouldRender: state.mayRender,
    failed,
    loaded: state.loaded,
    onLoad() {
      rememberLoaded(uri)
      change({ failed: false, loaded: true })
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
      clearTimeout(retry.current)
      retry.current = setTimeout(() => change({ attempt, imageKey: `${uri}-${attempt}-${Date.now()}` }), retryDelayMs * attempt)
    },
  }
}
