import type { Network } from './network'
import type { Unsubscribe } from './unsubscribe'

export type { Network }

type Connection = { type?: string }

/** Browsers only know for certain that they are offline. */
function current(): Network {
  if (!navigator.onLine) return { connected: false, reachable: false, type: 'none' }
  const { connection } = navigator as Navigator & { connection?: Connection }
  return { connected: true, reachable: null, type: connection?.type ?? 'unknown' }
}

export async function network(): Promise<Network> {
  return current()
}

export function onNetwork(changed: (now: Network) => void): Unsubscribe {
  const notify = () => changed(current())
  window.addEventListener('online', notify)
  window.addEventListener('offline', notify)
  notify()
  return () => {
    window.removeEventListener('online', notify)
    window.removeEventListener('offline', notify)
  }
}
