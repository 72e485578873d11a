import { withTimeout } from '@device/withTimeout'
import { clock } from '@testing/clock'
import { enqueueDownload, prioritizeWhileVisible } from './downloadQueue'

let activeVenueId = 'brand'
let started: string[] = []
const finishers: Record<string, () => void> = {}

function request(venueId: string, name: string) {
  const download = () => {
    started.push(name)
    return new Promise<void>((resolve) => {
      finishers[name] = resolve
    })
  }
  void enqueueDownload({ name, venueId, fileType: name.split('.')[1] }, () => activeVenueId, download)
}

async function finish(name: string) {
  finishers[name]?.()
  await clock.pass(0)
}

beforeEach(() => {
  activeVenueId = 'brand'
  started = []
})

test('downloads two files at a time, after pending requests, and those of the active venue first', async () => {
  let sendReply = () => {}
  withTimeout(60_000, () => new Promise<void>((resolve) => (sendReply = resolve)))
  for (const name of ['first', 'second', 'third', 'fourth']) request('brand', name)
  request('park', 'hero')
  await clock.pass(1000)
  expect(started).toEqual([])
  sendReply()
  await clock.pass(200)
  expect(started).toEqual(['first', 'second'])

  activeVenueId = 'park'
  for (const name of ['second', 'hero', 'first']) await finish(name)
  expect(started).toEqual(['first', 'second', 'hero', 'third', 'fourth'])
  for (const name of ['third', 'fourth']) await finish(name)

  // a request without a reply does not block downloads for long
  withTimeout(60_000, () => new Promise(() => {})).catch(() => {})
  request('park', 'last')
  await clock.pass(3100)
  expect(started.at(-1)).toBe('last')
  await finish('last')
})

test('downloads icons before images and images before videos, and only one video at a time', async () => {
  // all files are requested at the same time
  clock.stop()
  activeVenueId = 'park'
  for (const name of ['film.mp4', 'next.mp4', 'hero', 'message', 'icon.svg']) request('park', name)
  request('other', 'offer')
  await clock.pass(3000)
  expect([...started].sort()).toEqual(['hero', 'icon.svg'])
  for (const name of ['hero', 'icon.svg', 'message']) await finish(name)
  expect(started.slice(2)).toEqual(['message', 'film.mp4', 'offer'])

  request('park', 'late')
  await finish('offer')
  await clock.pass(3000)
  expect(started.slice(5)).toEqual(['late'])
  for (const name of ['late', 'film.mp4']) await finish(name)
  expect(started.slice(6)).toEqual(['next.mp4'])
  await finish('next.mp4')
})

test('downloads visible files first, wherever they are in the queue', async () => {
  clock.stop()
  activeVenueId = 'park'
  for (const name of ['first', 'second', 'icon.svg', 'below', 'shown', 'film.mp4']) request('park', name)
  request('other', 'pass')
  let isCoveringScreenClosed = false
  const unsubscribes = [
    prioritizeWhileVisible('below', () => isCoveringScreenClosed),
    ...['shown', 'pass', 'film.mp4'].map((name) => prioritizeWhileVisible(name, () => !isCoveringScreenClosed)),
  ]
  await clock.pass(3000)
  expect(started).toEqual(['shown', 'pass'])
  await finish('shown')
  expect(started.slice(2)).toEqual(['film.mp4'])
  isCoveringScreenClosed = true
  await finish('pass')
  expect(started.slice(3)).toEqual(['below'])
  for (const unsubscribe of unsubscribes) unsubscribe()
  for (const name of ['below', 'icon.svg', 'first', 'second', 'film.mp4']) await finish(name)
  expect(started.slice(4)).toEqual(['icon.svg', 'first', 'second'])
})
