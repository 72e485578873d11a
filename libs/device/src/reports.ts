// Analytics and crash reports. The customer's app may set its own reporters; by default there are none.

export type Analytics = { log(event: string, values: Record<string, unknown>): Promise<void> }

export type CrashReporter = {
  setAttributes(values: Record<string, string>): void
  log(line: string): void
  record(error: Error, name: string): void
}

export type Reporters = { analytics?: Analytics; crashes?: CrashReporter }

let current: Reporters = {}

export function setReporters(reporters: Reporters): void {
  current = reporters
}

export function reporters(): Reporters {
  return current
}
