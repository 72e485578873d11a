import { headerAnimation as shadrel } from '../shadrel/headerAnimation'
import { headerAnimation as whimsel } from '../whimsel/headerAnimation'

type Key = { t: number; s: unknown }

/** All movements in a document, however deep. */
function movementsIn(part: unknown): Key[][] {
  if (typeof part !== 'object' || part === null) return []
  if ('a' in part && part.a === 1 && 'k' in part) return [part.k as Key[]]
  return Object.values(part).flatMap(movementsIn)
}

test.each([
  ['Shadrel', shadrel],
  ['Whimsel', whimsel],
])('the strip of %s ends as it began', (_, document) => {
  const movements = movementsIn(document)
  expect(movements.length).toBeGreaterThan(10)
  for (const keys of movements) {
    expect(keys.at(-1)?.s).toEqual(keys[0]?.s)
    expect(keys.at(-1)?.t).toBeLessThan(document.op)
    expect(keys.map(({ t }) => t)).toEqual(keys.map(({ t }) => t).sort((a, b) => a - b))
  }
  // a player on a phone gets it as text
  expect(JSON.parse(JSON.stringify(document))).toEqual(document)
})
