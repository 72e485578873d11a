import { withTimeout } from '@device/withTimeout'
import { clock } from '@testing/clock'
import { enqueueDownload, prioritizeWhileVisible } from './downloadQueue'

let active = 'choice'
let started: string[] = []
const ends: Record<string, () => void> = {}

function request(venueId: string, name: string) {
  const download = () => {
    started.push(name)
    return new Promise<void>((end) => {
      ends[name] = end
    })
  }
  void enqueueDownload({ name, venueId, fileType: name.split('.')[1] }, () => active, download)
}

async function end(name: string) {
  ends[name]?.()
  await clock.pass(0)
}

beforeEach(() => {
  active = 'choice'
  started = []
})

test('downloads two files at a time, after pending requests, and those of the active venue first', async () => {
  let answer = () => {}
  withTimeout(60_000, () => new Promise<void>((arrives) => (answer = arrives)))
  for (const name of ['first', 'second', 'third', 'fourth']) request('choice', name)
  request('park', 'hero')
  await clock.pass(1000)
  expect(started).toEqual([])
  answer()
  await clock.pass(200)
  expect(started).toEqual(['first', 'second'])

  active = 'park'
  for (const name of ['second', 'hero', 'first']) await end(name)
  expect(started).toEqual(['first', 'second', 'hero', 'third', 'fourth'])
  for (const name of ['third', 'fourth']) await end(name)

  // a request without a reply does not block downloads for long
  withTimeout(60_000, () => new Promise(() => {})).catch(() => {})
  request('park', 'last')
  await clock.pass(3100)
  expect(started.at(-1)).toBe('last')
  await end('last')
})

test('downloads icons before images and images before videos, and only one video at a time', async () => {
  // all files are requested at the same time
  clock.stop()
  active = 'park'
  for (const name of ['film.mp4', 'next.mp4', 'hero', 'message', 'icon.svg']) request('park', name)
  request('other', 'offer')
  await clock.pass(3000)
  expect([...started].sort()).toEqual(['hero', 'icon.svg'])
  for (const name of ['hero', 'icon.svg', 'message']) await end(name)
  expect(started.slice(2)).toEqual(['message', 'film.mp4', 'offer'])

  request('park', 'late')
  await end('offer')
  await clock.pass(3000)
  expect(started.slice(5)).toEqual(['late'])
  for (const name of ['late', 'film.mp4']) await end(name)
  expect(started.slice(6)).toEqual(['next.mp4'])
  await end('next.mp4')
})

test('downloads visible files first, wherever they are in the queue', async () => {
  clock.stop()
  active = 'park'
  for (const name of ['first', 'second', 'icon.svg', 'below', 'shown', 'film.mp4']) request('park', name)
  request('other', 'pass')
  let isOnTop = false
  const ends = [
    prioritizeWhileVisible('below', () => isOnTop),
    ...['shown', 'pass', 'film.mp4'].map((name) => prioritizeWhileVisible(name, () => !isOnTop)),
  ]
  await clock.pass(3000)
  expect(started).toEqual(['shown', 'pass'])
  await end('shown')
  expect(started.slice(2)).toEqual(['film.mp4'])
  isOnTop = true
  await end('pass')
  expect(started.slice(3)).toEqual(['below'])
  for (const leave of ends) leave()
  for (const name of ['below', 'icon.svg', 'first', 'second', 'film.mp4']) await end(name)
  expect(started.slice(4)).toEqual(['icon.svg', 'first', 'second'])
})
