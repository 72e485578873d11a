import { types } from 'node:util'

type Level = 'log' | 'info' | 'warn' | 'error'

const lines: { level: Level; text: string }[] = []
let unexpected: Error | undefined

/** No error of the app: a service has refused a request, or there is none, as in most tests, or its answer came after a sign-in. */
const unanswered = /"status":\d|fetch failed|did not return an alternative response|The guest who asked is gone/
/** No error at all: the app changes by itself, too, when a reply arrives or a listener acts. */
const unannounced = /not wrapped in act\(/

const withErrors = (_: string, value: unknown) => (types.isNativeError(value) ? { error: String(value), ...value } : value)
const asText = (given: unknown) => (typeof given === 'string' ? given : JSON.stringify(given, withErrors))

for (const level of ['log', 'info', 'warn', 'error'] as const) {
  const loud = console[level]
  console[level] = function note(...given) {
    // LOG=1 npx jest … shows it all
    if (process.env.LOG) loud(...given)
    const text = given.map(asText).join(' ')
    if (unannounced.test(text)) return
    lines.push({ level, text })
    if (level !== 'error' || unexpected || unanswered.test(text)) return
    unexpected = new Error(`An error that the test did not expect was logged: ${text}`)
    // the failure shows the line that logged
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

/** What the app has logged in this test, a line for each call. An error that no test asks for fails it. */
export function logged(level?: Level): string[] {
  if (level === 'error') unexpected = undefined
  return lines.filter((line) => !level || line.level === level).map(({ text }) => text)
}
