// Background tasks. Events wait until the app has added its listener.

import { randomUUID } from 'node:crypto'
import type { Engine } from './engine'
import { expoModule } from './expo'
import type { PersistedState } from './phone'

const event = 'TaskManager.executeTask'

export function tasks({ schedule }: Engine, persisted: PersistedState) {
  const pendingEvents: object[] = []
  const unfinished = new Set<string>()
  let isListening = false

  const module = expoModule({
    EVENT_NAME: event,
    startObserving() {
      isListening = true
      schedule(deliverPending)
    },
    isTaskRegisteredAsync: async (task: string) => persisted.tasks.has(task),
    async unregisterTaskAsync(task: string) {
      if (!persisted.tasks.delete(task)) throw new Error(`Task '${task}' not found`)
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
      schedule(deliverPending)
    },
    areFinished: () => unfinished.size === 0,
  }
}
