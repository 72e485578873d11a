import { inTime } from '@device/inTime'
import { clock } from '@testing/clock'
import { takeTurn } from './downloadLine'

test('files go two at a time, those of the park that the guest is in first, and all after what he waits for', async () => {
  let active = 'choice'
  const begun: string[] = []
  const ends: Record<string, () => void> = {}
  const ask = (venueId: string, name: string) =>
    void takeTurn(
      venueId,
      () => active,
      () => {
        begun.push(name)
        return new Promise<void>((end) => {
          ends[name] = end
        })
      },
    )
  const end = async (name: string) => {
    ends[name]?.()
    await clock.pass(0)
  }

  let answer = () => {}
  inTime(60_000, () => new Promise<void>((arrives) => (answer = arrives)))
  for (const name of ['first', 'second', 'third', 'fourth']) ask('choice', name)
  ask('park', 'hero')
  await clock.pass(1000)
  expect(begun).toEqual([])
  answer()
  await clock.pass(100)
  expect(begun).toEqual(['first', 'second'])

  active = 'park'
  for (const name of ['second', 'hero', 'first']) await end(name)
  expect(begun).toEqual(['first', 'second', 'hero', 'third', 'fourth'])
  for (const name of ['third', 'fourth']) await end(name)

  // an answer that does not come holds nothing back for long
  inTime(60_000, () => new Promise(() => {})).catch(() => {})
  ask('park', 'last')
  await clock.pass(3100)
  expect(begun.at(-1)).toBe('last')
  await end('last')
})
