import { onReconnect } from '@widgets/onReconnect'
import { useEffect, useRef, useState } from 'react'
import { forgetDead, isDead, isSmallIconUri, isUriCached, rememberDead, rememberLoaded } from './imageCache'
import { takeLoadSlot } from './loadSlots'

const attempts = 3
const msBetween = 700

const isQuick = (uri: string) => isUriCached(uri) || isSmallIconUri(uri)
const needsSlot = (uri: string) => !isQuick(uri) && !isDead(uri)

function stateOf(uri: string) {
  return { uri, attempt: 0, imageKey: `${uri}-0`, mayRender: isQuick(uri), loaded: isQuick(uri), failed: isDead(uri) }
}

/** What is known of a picture that a component shows: when it may begin to load, and that it tries again after a failure. */
export function useImageRetry(uri = '') {
  const [state, setState] = useState(() => stateOf(uri))
  // in the same drawing: a recycled row must not show the picture of the place before
  if (state.uri !== uri) setState(stateOf(uri))

  const [start, setStart] = useState(0)
  const { failed } = state
  useEffect(() => {
    if (!failed) return
    return onReconnect(() => {
      forgetDead(uri)
      setStart((last) => last + 1)
    })
  }, [uri, failed])

  const giveBack = useRef<() => void>(undefined)
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each start begins anew
  useEffect(() => {
    // a list that was covered comes back as it was left, with pictures that were given up or loaded long since
    setState((now) => (now.mayRender === isQuick(uri) && now.failed === isDead(uri) ? now : stateOf(uri)))
    const begin = () => setState((now) => (now.uri === uri ? { ...now, mayRender: true } : now))
    giveBack.current = uri && needsSlot(uri) ? takeLoadSlot(begin) : undefined
    return () => {
      clearTimeout(retry.current)
      giveBack.current?.()
    }
  }, [uri, start])

  const change = (news: Partial<typeof state>) => setState((now) => (now.uri === uri ? { ...now, ...news } : now))
  const giveUp = () => {
    change({ failed: true, loaded: false })
    giveBack.current?.()
  }

  return {
    state: { attempt: state.attempt, imageKey: state.imageKey },
    shouldRender: state.mayRender,
    failed,
    loaded: state.loaded,
    onLoad() {
      rememberLoaded(uri)
      change({ failed: false, loaded: true })
      giveBack.current?.()
    },
    onError() {
      // another component has given it up meanwhile
      if (isDead(uri)) return giveUp()
      const attempt = state.attempt + 1
      if (attempt === attempts) {
        rememberDead(uri)
        return giveUp()
      }
      clearTimeout(retry.current)
      retry.current = setTimeout(() => change({ attempt, imageKey: `${uri}-${attempt}-${Date.now()}` }), msBetween * attempt)
    },
  }
}
