import { headerAnimation as shadrel } from '../shadrel/headerAnimation'
import { headerAnimation as whimsel } from '../whimsel/headerAnimation'

type Key = { t: number; s: unknown }

/** All lists of keyframes in a Lottie animation, at any depth: an animated property is `{ a: 1, k: keyframes }`. */
function keyframesIn(part: unknown): Key[][] {
  if (typeof part !== 'object' || part === null) return []
  if ('a' in part && part.a === 1 && 'k' in part) return [part.k as Key[]]
  return Object.values(part).flatMap(keyframesIn)
}

test.each([
  ['Shadrel', shadrel],
  ['Whimsel', whimsel],
])('the header animation of %s ends in the state in which it started', (_, document) => {
  const keyframeLists = keyframesIn(document)
  expect(keyframeLists.length).toBeGreaterThan(10)
  for (const keys of keyframeLists) {
    expect(keys.at(-1)?.s).toEqual(keys[0]?.s)
    expect(keys.at(-1)?.t).toBeLessThan(document.op)
    expect(keys.map(({ t }) => t)).toEqual(keys.map(({ t }) => t).sort((a, b) => a - b))
  }
  // the player on phones gets it as JSON text
  expect(JSON.parse(JSON.stringify(document))).toEqual(document)
})
