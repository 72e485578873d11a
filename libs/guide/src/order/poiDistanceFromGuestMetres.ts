import type { TipboardPoi } from '../records/TipboardPoi'
import { haversineMetres, type Position } from './haversineMetres'

/** Null for a place of which nobody knows where it is. */
export function poiDistanceFromGuestMetres({ location }: TipboardPoi, guest: Position): number | null {
  const lat = location?.lat
  const lon = location?.lon ?? location?.lng
  return typeof lat === 'number' && typeof lon === 'number' ? haversineMetres({ lat, lon }, guest) : null
}
