import type { Delivery, Geofence, GeofenceCrossing, LocationUpdateOptions } from './background'

export type { Delivery, Geofence, GeofenceCrossing, LocationUpdateOptions }

// a closed page cannot run code, so background tasks never run in browsers

export const supportsBackgroundTasks = () => false

export function defineLocationTask(): void {}

export function defineGeofenceTask(): void {}

export function definePushTask(): void {}

export const startLocationUpdates = async () => false

export async function stopLocationUpdates(): Promise<void> {}

export const setGeofences = async () => false

export const registerPushTask = async () => false

export const isRegistered = async () => false

export async function runPushTasks(): Promise<void> {}
