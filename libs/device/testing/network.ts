import type { Network } from '../src/network'
import type { Unsubscribe } from '../src/unsubscribe'
import { phone } from './phone'

export type { Network }

export const network = async (): Promise<Network> => phone.network

export function onNetwork(changed: (now: Network) => void): Unsubscribe {
  const end = phone.connectionChanged.add(changed)
  changed(phone.network)
  return end
}
