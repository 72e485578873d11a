const lastByName = new Map<string, Promise<void>>()

/** Runs the work when all earlier work with the same name has finished. */
export function runExclusive<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const result = (lastByName.get(name) ?? Promise.resolve()).then(work)
  lastByName.set(
    name,
    result.then(
      () => {},
      () => {},
    ),
  )
  return result
}
