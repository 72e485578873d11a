import type { Delivery, Fence, FenceEvent, FixOptions } from '../src/background'
import type { Fix } from '../src/location'
import { phone } from './phone'
import { tasks } from './tasks'

export type { Delivery, Fence, FenceEvent, FixOptions }

export const worksWhileClosed = () => phone.worksWhileClosed

export const defineFixTask = (task: string, run: (delivery: Delivery<Fix[]>) => Promise<void>) => void tasks.fix.set(task, run)

export const defineFenceTask = (task: string, run: (delivery: Delivery<FenceEvent>) => Promise<void>) => void tasks.fence.set(task, run)

export const definePushTask = (task: string, run: () => Promise<void>) => void tasks.push.set(task, run)

export async function startFixes(task: string, options: FixOptions) {
  if (!phone.locationIsOn || phone.permissions.location !== 'granted') return false
  phone.fixTasks.set(task, options)
  return true
}

export const stopFixes = async (task: string) => void phone.fixTasks.delete(task)

export async function setFences(task: string, fences: Fence[]) {
  const allowed = phone.locationIsOn && phone.permissions.locationAlways === 'granted'
  if (!allowed && fences.length > 0) return false
  phone.fences = fences
  phone.fenceTask = fences.length > 0 ? task : null
  return true
}

export async function runOnPush(task: string) {
  phone.pushTasks.add(task)
  return true
}

export const isRegistered = async (task: string) => phone.fixTasks.has(task) || phone.pushTasks.has(task) || phone.fenceTask === task

export async function runPushTasks() {
  await Promise.all([...tasks.push.values()].map((run) => run()))
}
