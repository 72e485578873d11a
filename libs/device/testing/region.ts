import type { Region } from '../src/region'
import { phone } from './phone'

export type { Region }

export const region = (): Region => phone.region
