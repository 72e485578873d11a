// Background tasks. Events wait until the app's script listens.

import { randomUUID } from 'node:crypto'
import type { Engine } from './engine'
import { expoModule } from './expo'
import type { Kept } from './phone'

const event = 'TaskManager.executeTask'

export function tasks({ later }: Engine, kept: Kept) {
  const waiting: object[] = []
  const underWay = new Set<string>()
  let isHeard = false

  const module = expoModule({
    EVENT_NAME: event,
    startObserving() {
      isHeard = true
      later(tell)
    },
    isTaskRegisteredAsync: async (task: string) => kept.tasks.has(task),
    async unregisterTaskAsync(task: string) {
      if (!kept.tasks.delete(task)) throw new Error(`Task '${task}' not found`)
    },
    async notifyTaskFinishedAsync(_: string, { eventId }: { eventId: string }) {
      underWay.delete(eventId)
    },
  })

  function tell() {
    if (isHeard) for (const delivery of waiting.splice(0)) module.emit(event, delivery)
  }

  return {
    modules: { ExpoTaskManager: module },
    deliver(taskName: string, data: object) {
      const eventId = randomUUID()
      underWay.add(eventId)
      waiting.push({ data, error: null, executionInfo: { eventId, taskName } })
      later(tell)
    },
    areFinished: () => underWay.size === 0,
  }
}
