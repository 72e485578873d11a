import { reporters } from '@device/reports'

/** Sends a handled error to crash reporting. Does nothing in a build without a reporter, and never throws. */
export function recordNonFatal(error: Error, context: string, attributes?: Record<string, unknown>): void {
  try {
    const { crashes } = reporters()
    if (!crashes) return
    if (attributes) {
      const given = Object.entries(attributes).filter(([, value]) => value !== undefined && value !== null)
      const texts = Object.fromEntries(given.map(([name, value]) => [name, String(value)]))
      crashes.setAttributes(texts)
      crashes.log(`${context} ${JSON.stringify(texts)}`)
    }
    crashes.record(error, context)
  } catch {}
}
