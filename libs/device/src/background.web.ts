import type { Delivery, Fence, FenceEvent, FixOptions } from './background'

export type { Delivery, Fence, FenceEvent, FixOptions }

// a page does nothing while it is closed, so a task is never called here

export const worksWhileClosed = () => false

export function defineFixTask(): void {}

export function defineFenceTask(): void {}

export function definePushTask(): void {}

export const startFixes = async () => false

export async function stopFixes(): Promise<void> {}

export const setFences = async () => false

export const runOnPush = async () => false

export const isRegistered = async () => false

export async function runPushTasks(): Promise<void> {}
