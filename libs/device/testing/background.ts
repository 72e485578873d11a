import type { Delivery, Geofence, GeofenceCrossing, LocationUpdateOptions } from '../src/background'
import type { Position } from '../src/location'
import { phone } from './phone'
import { tasks } from './tasks'

export type { Delivery, Geofence, GeofenceCrossing, LocationUpdateOptions }

export const supportsBackgroundTasks = () => phone.supportsBackgroundTasks

export const defineLocationTask = (task: string, run: (delivery: Delivery<Position[]>) => Promise<void>) => void tasks.fix.set(task, run)

export const defineGeofenceTask = (task: string, run: (delivery: Delivery<GeofenceCrossing>) => Promise<void>) =>
  void tasks.fence.set(task, run)

export const definePushTask = (task: string, run: () => Promise<void>) => void tasks.push.set(task, run)

export async function startLocationUpdates(task: string, options: LocationUpdateOptions) {
  if (!phone.locationIsOn || phone.permissions.location !== 'granted') return false
  phone.locationTasks.set(task, options)
  return true
}

export const stopLocationUpdates = async (task: string) => void phone.locationTasks.delete(task)

export async function setGeofences(task: string, fences: Geofence[]) {
  const allowed = phone.locationIsOn && phone.permissions.locationAlways === 'granted'
  if (!allowed && fences.length > 0) return false
  phone.geofences = fences
  phone.geofenceTask = fences.length > 0 ? task : null
  return true
}

export async function registerPushTask(task: string) {
  phone.pushTasks.add(task)
  return true
}

export const isRegistered = async (task: string) =>
  phone.locationTasks.has(task) || phone.pushTasks.has(task) || phone.geofenceTask === task

export async function runPushTasks() {
  await Promise.all([...tasks.push.values()].map((run) => run()))
}
