import type { Delivery, GeofenceCrossing } from '../src/background'
import type { Position } from '../src/location'

type Run<T> = (delivery: Delivery<T>) => Promise<void>

/** The app defines its tasks once, while it is loaded, so they outlive a new phone. */
export const tasks = {
  fix: new Map<string, Run<Position[]>>(),
  fence: new Map<string, Run<GeofenceCrossing>>(),
  push: new Map<string, () => Promise<void>>(),
}

/** The real phone strikes off for good a task that it does not find. */
export function definedTask<Handler>(handlers: Map<string, Handler>, task: string): Handler {
  const handler = handlers.get(task)
  if (!handler) throw new Error(`The task "${task}" is not defined`)
  return handler
}
