import { readFileSync } from 'node:fs'
import { transformSync } from '@babel/core'
import ts from 'typescript'

const files = ts.sys.readDirectory('.', ['.ts', '.tsx'], ['node_modules', '**/*.test.*', '**/testing'], ['src', 'libs'])

type Event = { kind: string; detail?: { reason?: string }; fnLoc?: { start: { line: number }; end: { line: number } } }

/** React Compiler passes over a function that it cannot read, without a word: all in it is then made anew at each drawing. */
const faults = files.flatMap((file) => {
  const source = readFileSync(file, 'utf8')
  const mayHaveSome = /\buse[A-Z]\w*\(|<[A-Z]/.test(source)
  if (!mayHaveSome) return []

  const found: string[] = []
  const logEvent = (_: unknown, { kind, detail, fnLoc }: Event) => {
    if (kind !== 'CompileError' || !fnLoc) return
    const [first, last] = [fnLoc.start.line, fnLoc.end.line]
    const isMeant = source.split('\n').slice(first, last).includes("  'use no memo'")
    if (!isMeant) found.push(`${file}:${first} is not compiled: ${detail?.reason}`)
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
  console.error([...new Set(faults), "Write it otherwise, or say 'use no memo' in it and why."].join('\n'))
  process.exitCode = 1
}
