/** Creates a table whose entries are computed on first access. */
export function lazyTable<Entry>(makers: Record<string, () => Entry>): Record<string, Entry> {
  const made: Record<string, Entry> = {}
  const table: Record<string, Entry> = {}
  for (const [name, make] of Object.entries(makers)) {
    Object.defineProperty(table, name, { enumerable: true, get: () => (made[name] ??= make()) })
  }
  return table
}
