/** Caches a result for each place, because sorting, counting and rendering all need it. */
export function memoize<Key extends object, Result>(compute: (key: Key) => Result): (key: Key) => Result {
  const results = new WeakMap<Key, { result: Result }>()
  return (key) => {
    const cached = results.get(key)
    if (cached) return cached.result
    const result = compute(key)
    results.set(key, { result })
    return result
  }
}
