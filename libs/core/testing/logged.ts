import { types } from 'node:util'

type Level = 'log' | 'info' | 'warn' | 'error'

const lines: { level: Level; text: string }[] = []
let unexpected: Error | undefined

/** Errors that do not fail a test: the platform returned an error or is not running (as in most tests), or the guest has changed. */
const expectedErrors = /"status":\d|fetch failed|did not return an alternative response|The guest has changed since the request/
/** React's warning about updates outside `act`. They are normal here, when a reply arrives or a listener runs. */
const actWarning = /not wrapped in act\(/

const withErrors = (_: string, value: unknown) => (types.isNativeError(value) ? { error: String(value), ...value } : value)
const asText = (given: unknown) => (typeof given === 'string' ? given : JSON.stringify(given, withErrors))

for (const level of ['log', 'info', 'warn', 'error'] as const) {
  const printLine = console[level]
  console[level] = function note(...given) {
    // LOG=1 npx jest … prints everything
    if (process.env.LOG) printLine(...given)
    const text = given.map(asText).join(' ')
    if (actWarning.test(text)) return
    lines.push({ level, text })
    if (level !== 'error' || unexpected || expectedErrors.test(text)) return
    unexpected = new Error(`Unexpected error in the log: ${text}`)
    // the stack trace points to the line that logged
    Error.captureStackTrace(unexpected, note)
  }
}

beforeEach(() => {
  lines.length = 0
  unexpected = undefined
})

afterEach(() => {
  if (unexpected) throw unexpected
})

/** Returns what the app has logged in this test, one entry per call. Call `logged('error')` after an expected error, or the test fails. */
export function logged(level?: Level): string[] {
  if (level === 'error') unexpected = undefined
  return lines.filter((line) => !level || line.level === level).map(({ text }) => text)
}
