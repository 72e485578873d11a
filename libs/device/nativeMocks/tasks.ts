// Background tasks. Events wait until the app's script listens.

import { randomUUID } from 'node:crypto'
import type { Engine } from './engine'
import { expoModule } from './expo'
import type { Kept } from './phone'

const event = 'TaskManager.executeTask'

export function tasks({ later }: Engine, kept: Kept) {
  const pendingEvents: object[] = []
  const unfinished = new Set<string>()
  let isListening = false

  const module = expoModule({
    EVENT_NAME: event,
    startObserving() {
      isListening = true
      later(deliverPending)
    },
    isTaskRegisteredAsync: async (task: string) => kept.tasks.has(task),
    async unregisterTaskAsync(task: string) {
      if (!kept.tasks.delete(task)) throw new Error(`Task '${task}' not found`)
    },
    async notifyTaskFinishedAsync(_: string, { eventId }: { eventId: string }) {
      unfinished.delete(eventId)
    },
  })

  function deliverPending() {
    if (isListening) for (const delivery of pendingEvents.splice(0)) module.emit(event, delivery)
  }

  return {
    modules: { ExpoTaskManager: module },
    deliver(taskName: string, data: object) {
      const eventId = randomUUID()
      unfinished.add(eventId)
      pendingEvents.push({ data, error: null, executionInfo: { eventId, taskName } })
      later(deliverPending)
    },
    areFinished: () => unfinished.size === 0,
  }
}
