import { readFileSync } from 'node:fs'
import { transformSync } from '@babel/core'
import ts from 'typescript'

const files = ts.sys.readDirectory('.', ['.ts', '.tsx'], ['node_modules', '**/*.test.*', '**/testing'], ['src', 'libs'])

type Event = { kind: string; detail?: { reason?: string }; fnLoc?: { start: { line: number }; end: { line: number } } }

/** React Compiler silently skips functions that it does not support. Their values are then created again in each render. */
const faults = files.flatMap((file) => {
  const source = readFileSync(file, 'utf8')
  const mayUseReact = /\buse[A-Z]\w*\(|<[A-Z]/.test(source)
  if (!mayUseReact) return []

  const found: string[] = []
  const logEvent = (_: unknown, { kind, detail, fnLoc }: Event) => {
    if (kind !== 'CompileError' || !fnLoc) return
    const [first, last] = [fnLoc.start.line, fnLoc.end.line]
    const isIntended = source.split('\n').slice(first, last).includes("  'use no memo'")
    if (!isIntended) found.push(`${file}:${first} is not compiled: ${detail?.reason}`)
  }
  transformSync(source, {
    filename: file,
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: ['typescript', ...(file.endsWith('x') ? ['jsx' as const] : [])] },
    plugins: [['babel-plugin-react-compiler', { panicThreshold: 'none', logger: { logEvent } }]],
  })
  return found
})
if (faults.length) {
  console.error([...new Set(faults), "Change the code, or add 'use no memo' with a comment that says why."].join('\n'))
  process.exitCode = 1
}
