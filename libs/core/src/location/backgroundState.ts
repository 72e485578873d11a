import { uuid } from '@device/random'
import type { BackgroundInterval } from './backgroundInterval'

type BackgroundState = {
  /** prefix for the log lines of one process */
  tag: string
  interval?: BackgroundInterval
  /** when the geofences were last selected again; timestamp in ms */
  recalculatedAt: number
  hasLoggedMissingAuth: boolean
}

const createState = (tag: string): BackgroundState => ({ tag, interval: undefined, recalculatedAt: 0, hasLoggedMissingAuth: false })

/** State of the background tasks while the process lives. */
export const backgroundState = createState('unregistered')

export const resetBackgroundState = () => Object.assign(backgroundState, createState(uuid()))
