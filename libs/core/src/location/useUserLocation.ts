import { onAppState } from '@device/appState'
import type { Coordinates } from '@device/distance'
import { getCurrentPosition, locationIsOn, type Position, watchPosition } from '@device/location'
import { askPermission, checkPermission, type Permission } from '@device/permission'
import type { Unsubscribe } from '@device/unsubscribe'
import { useSyncExternalStore } from 'react'

export type UserLocationState = {
  /** also true during the check on each return to the app, when `coords` still has the last position */
  isChecking: boolean
  /** undefined until the first check, like `hasLocationServicesEnabled` */
  hasLocationPermission?: boolean
  /** the phone's location setting for all apps */
  hasLocationServicesEnabled?: boolean
  coords?: Coordinates
}

/** Shared by all components that use this hook, so that they need only one position watch. The map has its own, which is more accurate. */
let sharedState: UserLocationState = { isChecking: true }
const subscribers = new Set<() => void>()
let unsubscribeAppState: Unsubscribe | undefined
let unsubscribeWatch: Unsubscribe | undefined

function update(changes: Partial<UserLocationState>) {
  sharedState = { ...sharedState, ...changes }
  for (const subscriber of subscribers) subscriber()
}

const coordinatesOf = ({ latitude, longitude }: Position): Coordinates => ({ latitude, longitude })

function stopWatch() {
  unsubscribeWatch?.()
  unsubscribeWatch = undefined
}

function startWatch() {
  stopWatch()
  // the last screen may have unmounted while the first position was pending
  if (subscribers.size === 0) return
  unsubscribeWatch = watchPosition({ accuracy: 'balanced', distance: 50, interval: 60_000 }, (fix) =>
    update({ coords: coordinatesOf(fix) }),
  )
}

/** Never asks for the permission, which would start a loop: closing the system's dialog makes the app active, and that calls `refresh`. */
async function refresh(): Promise<void> {
  update({ isChecking: true })
  const [hasLocationServicesEnabled, hasLocationPermission] = await Promise.all([
    locationIsOn().catch(() => false),
    checkPermission('location').then(
      (permission) => permission === 'granted',
      () => false,
    ),
  ])
  update({ hasLocationServicesEnabled, hasLocationPermission })

  if (!hasLocationServicesEnabled || !hasLocationPermission) {
    stopWatch()
    return update({ coords: undefined, isChecking: false })
  }
  const fix = await getCurrentPosition('balanced').catch(() => undefined)
  update({ coords: fix && coordinatesOf(fix), isChecking: false })
  startWatch()
}

/**
 * Asks for the permission. If it is granted, updates all components that wait for a position. Phones also do so when the dialog closes,
 * because the app becomes active again; browsers do not.
 */
export async function askForLocation(): Promise<Permission> {
  const permission = await askPermission('location')
  if (permission === 'granted' && subscribers.size > 0 && sharedState.hasLocationPermission === false) refresh()
  return permission
}

function subscribe(subscriber: () => void): Unsubscribe {
  subscribers.add(subscriber)
  if (subscribers.size === 1) {
    unsubscribeAppState = onAppState((now) => now === 'active' && refresh())
    refresh()
  }
  return () => {
    subscribers.delete(subscriber)
    if (subscribers.size > 0) return
    unsubscribeAppState?.()
    stopWatch()
  }
}

/** The guest's position, updated while a component uses this hook. */
export function useUserLocation() {
  const state = useSyncExternalStore(subscribe, () => sharedState)
  return {
    ...state,
    isLocationDisabled: state.hasLocationPermission === false || state.hasLocationServicesEnabled === false,
    refresh,
  }
}
