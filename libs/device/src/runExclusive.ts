const last = new Map<string, Promise<void>>()

/** Runs the work when all earlier work with the same name has finished. */
export function runExclusive<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const turn = (last.get(name) ?? Promise.resolve()).then(work)
  last.set(
    name,
    turn.then(
      () => {},
      () => {},
    ),
  )
  return turn
}
