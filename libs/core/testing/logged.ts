import { types } from 'node:util'

type Level = 'log' | 'info' | 'warn' | 'error'

const levels: Level[] = ['log', 'info', 'warn', 'error']
/** Not an error of the app: most tests have no platform. */
const unanswered = /fetch failed|did not return an alternative response/
const loud = { ...console }
const lines: { level: Level; text: string }[] = []
let unexpected: Error[] = []

const withErrors = (_: string, value: unknown) => (types.isNativeError(value) ? { error: String(value), ...value } : value)
const asText = (given: unknown) => (typeof given === 'string' ? given : JSON.stringify(given, withErrors))

beforeEach(() => {
  lines.length = 0
  unexpected = []
  for (const level of levels) {
    const note = (...given: unknown[]) => {
      // LOG=1 npx jest … shows it all
      if (process.env.LOG) loud[level](...given)
      const text = given.map(asText).join(' ')
      // the app changes by itself, too: a reply arrives, a listener acts
      if (text.includes('not wrapped in act(')) return
      lines.push({ level, text })
      if (level !== 'error' || unanswered.test(text)) return
      const failure = new Error(`An error that the test did not expect was logged: ${text}`)
      // the failure shows the line that logged
      Error.captureStackTrace(failure, note)
      unexpected.push(failure)
    }
    jest.spyOn(console, level).mockImplementation(note)
  }
})

afterEach(() => {
  if (unexpected[0]) throw unexpected[0]
})

/** What the app has logged in this test, a line for each call. An error that no test asks for fails it. */
export function logged(level?: Level): string[] {
  if (level === 'error') unexpected = []
  return lines.filter((line) => !level || line.level === level).map(({ text }) => text)
}
