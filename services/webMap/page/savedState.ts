import { venueId } from './platformData'

/** State that is restored when the map opens again. `open` is the id of the place whose card is open. */
type SavedState = { view?: { center: [number, number]; zoom: number }; open?: string; isFiltered?: boolean }

const key = `map-${venueId}`

export function savedState(): SavedState {
  try {
    return JSON.parse(localStorage.getItem(key) ?? '{}')
  } catch {
    return {}
  }
}

export function saveState(changes: SavedState) {
  try {
    localStorage.setItem(key, JSON.stringify({ ...savedState(), ...changes }))
  } catch {
    // without storage, only this state is lost
  }
}
