import type { TipboardPoi } from '../records/TipboardPoi'
import { haversineMetres, type Position } from './haversineMetres'

/** Null if the location of the place is unknown. */
export function poiDistanceFromGuestMetres({ location }: TipboardPoi, guest: Position): number | null {
  const lat = location?.lat
  const lon = location?.lon ?? location?.lng
  return typeof lat === 'number' && typeof lon === 'number' ? haversineMetres({ lat, lon }, guest) : null
}
