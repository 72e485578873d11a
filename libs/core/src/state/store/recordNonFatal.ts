import { reporters } from '@device/reports'

/** Tells crash reporting of an error that the app survives. A build may have no reporter, and nothing fails with it. */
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
