import type { Delivery, GeofenceCrossing } from '../src/background'
import type { Position } from '../src/location'

type Run<T> = (delivery: Delivery<T>) => Promise<void>

/** The background tasks that the app has defined. It does so only once, when its modules load, so `phone.reset` keeps them. */
export const tasks = {
  fix: new Map<string, Run<Position[]>>(),
  fence: new Map<string, Run<GeofenceCrossing>>(),
  push: new Map<string, () => Promise<void>>(),
}

/** Throws if the task is not defined: a real phone would unregister such a task for good. */
export function definedTask<Handler>(handlers: Map<string, Handler>, task: string): Handler {
  const handler = handlers.get(task)
  if (!handler) throw new Error(`The task "${task}" is not defined`)
  return handler
}
