import type { End } from '../src/end'
import type { Network } from '../src/network'
import { phone } from './phone'

export type { Network }

export const network = async (): Promise<Network> => phone.network

export function onNetwork(changed: (now: Network) => void): End {
  const end = phone.connectionChanged.add(changed)
  changed(phone.network)
  return end
}
