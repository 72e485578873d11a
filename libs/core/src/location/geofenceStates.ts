import { getItem, setItem } from '@device/keyValue'

export const GEOFENCE_REGION_STATES = 'geofence-region-states'

export type GeofenceState = 'inside' | 'outside'
type States = Record<string, GeofenceState>

let remembered: Promise<States> | undefined

async function readStates(): Promise<States> {
  try {
    const stored = JSON.parse((await getItem(GEOFENCE_REGION_STATES)) ?? '{}')
    return stored && typeof stored === 'object' && !Array.isArray(stored) ? stored : {}
  } catch {
    return {}
  }
}

function allStates(): Promise<States> {
  remembered ??= readStates()
  return remembered
}

export async function getGeofenceRegionStateAsync(identifier: string): Promise<GeofenceState> {
  return (await allStates())[identifier] ?? 'outside'
}

export async function recordGeofenceRegionStateAsync(identifier: string, state: GeofenceState): Promise<void> {
  const states = await allStates()
  states[identifier] = state
  await writeStates(states)
}

/**
 * Takes guesses, made by the guest's place, for all fences that the phone watches, and forgets the others. A fence whose state is known
 * keeps it: the phone may be about to report that it was crossed, and after the same guess that would pass for a repetition.
 */
export async function keepGeofenceRegionStates(guesses: States): Promise<void> {
  const states = await allStates()
  for (const identifier of Object.keys(states)) if (!(identifier in guesses)) delete states[identifier]
  await writeStates(Object.assign(states, { ...guesses, ...states }))
}

export function forgetGeofenceRegionStates() {
  remembered = undefined
}

// what cannot be written holds as long as the process
const writeStates = (states: States) => setItem(GEOFENCE_REGION_STATES, JSON.stringify(states)).catch(() => {})
