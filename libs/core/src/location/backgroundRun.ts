import { uuid } from '@device/random'
import type { BackgroundInterval } from './backgroundInterval'

type Run = {
  /** opens the log lines of one process */
  tag: string
  interval?: BackgroundInterval
  /** ms since 1970 */
  recalculatedAt: number
  hasToldOfMissingAuth: boolean
}

const start = (tag: string): Run => ({ tag, interval: undefined, recalculatedAt: 0, hasToldOfMissingAuth: false })

/** What the background tasks remember while the process lives. */
export const run = start('unregistered')

export const startBackgroundRun = () => Object.assign(run, start(uuid()))
