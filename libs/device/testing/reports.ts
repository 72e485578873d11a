import type { Analytics, CrashReporter, Reporters } from '../src/reports'
import { phone } from './phone'

export type { Analytics, CrashReporter, Reporters }

/** Record everything in `phone.reports`, until the app sets its own reporters. */
const recorders: Reporters = {
  analytics: { log: async (event, values) => void phone.reports.push({ event, values }) },
  crashes: {
    setAttributes: (attributes) => void phone.reports.push({ attributes }),
    log: (line) => void phone.reports.push({ line }),
    record: (error, name) => void phone.reports.push({ error, name }),
  },
}

export function setReporters(reporters: Reporters) {
  phone.reporters = reporters
}

export const reporters = (): Reporters => phone.reporters ?? recorders
