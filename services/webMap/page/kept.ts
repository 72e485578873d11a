import { venueId } from './platformData'

/** What the guest finds again when the app loads the page anew. */
type Kept = { view?: { center: [number, number]; zoom: number }; open?: string; isFiltered?: boolean }

const key = `map-${venueId}`

export function kept(): Kept {
  try {
    return JSON.parse(localStorage.getItem(key) ?? '{}')
  } catch {
    return {}
  }
}

export function keep(changes: Kept) {
  try {
    localStorage.setItem(key, JSON.stringify({ ...kept(), ...changes }))
  } catch {
    // a full or forbidden storage costs no more than the view
  }
}
