/*
 * Checks that the records of the parks are consistent, partly through HTTP and partly on the data
 * itself. The HTTP tests follow the references in the answers to images, pages, places and events,
 * and the others check ids, positions on the plan and times of showings. The tests share one
 * platform, so those that open an event or set MANY_PLACES undo this at the end.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { dayIn } from './clock'
import { parks } from './data/parks/parkOf'
import { showings } from './data/showings'
import { platformWithGuest } from './platformWithGuest'
import { isInLake, mapGrid, planOf } from './webMap/parkPlan'

const platform = platformWithGuest()

const get = (path: string) => fetch(new URL(path, platform.origin), { headers: platform.guestHeaders })
const getJson = async (path: string) => (await get(path)).json()

type Identified = { id: string }
type Point = Identified & { location: { lat: number; lon: number } }

const assertUnique = (ids: string[]) => assert.equal(new Set(ids).size, ids.length)

/**
 * Treats the surroundings of the venue as flat and works in metres. A degree of latitude is about
 * 111,195 m. A degree of longitude shrinks with the cosine of the latitude, to half of that at
 * 60°. The id is the message of a failed assertion, so it tells which point is outside.
 */
async function assertInside(venueId: string, points: Point[]) {
  const { center, radius } = (await getJson(`/api/v1/public/venues/${venueId}`)).location
  for (const { id, location } of points) {
    const north = (location.lat - center.lat) * 111_195
    const east = (location.lon - center.lon) * 111_195 * Math.cos((center.lat * Math.PI) / 180)
    assert.ok(Math.hypot(north, east) <= radius, id)
  }
}

// The events of a park are keyed by venue id, so their keys provide the venues to test.
for (const venueId of ['ZANO_ZAL', ...parks.flatMap(({ events }) => Object.keys(events))]) {
  test(`serves every image, page and place that the records of ${venueId} refer to`, async () => {
    const { content: points } = await getJson(`/api/v2/pois?venueId=${venueId}&state=ACTIVE&sortby=name`)
    const { content: categories } = await getJson(`/api/v2/poi-categories?venueId=${venueId}`)
    const calendar = await getJson(`/api/v2/venues/${venueId}/calendars/events?days=30`)
    const text = JSON.stringify([points, categories, calendar])

    // Image sources in the records are paths without a host. The prefix requests them without a
    // given size.
    const imagePaths = [...text.matchAll(/"src":"(\/[^"]*)"/g)].map(([, src]) => `/images/unsafe/origxorig${src}`)
    const platformUrls = text.match(new RegExp(`${platform.origin}[^"]*`, 'g')) ?? []
    // Without this, the loop below would also pass if the records had no images at all.
    assert.ok(imagePaths.length > 0)
    // The set avoids repeated requests, as many records can share an image. The helper get accepts
    // both kinds of address, because new URL ignores the base if the first argument is absolute.
    for (const url of new Set([...imagePaths, ...platformUrls])) assert.equal((await get(url)).status, 200, url)

    // References can lead to places or to events, so the ids of both count as known.
    const knownIds = new Set([...points, ...calendar.events].map(({ id }: Identified) => id))
    const referencedIds = calendar.events.flatMap(({ associatedPois }: { associatedPois: Identified[] }) =>
      associatedPois.map(({ id }) => id),
    )
    for (const { eventId } of [...calendar.schedules, ...calendar.featuredEvents, ...calendar.trendingEvents]) referencedIds.push(eventId)
    for (const id of referencedIds) assert.ok(knownIds.has(id), id)

    // this venue stands for all parks and has no location
    if (venueId !== 'ZANO_ZAL') await assertInside(venueId, points)
  })
}

test('the store has products for each park', async () => {
  const { venues } = await getJson('/cms/v2/zano/app/ZANO/store.json')
  assert.deepEqual(
    parks.map(({ venueId }) => venueId).filter((venueId) => !venues.some((venue: { venueId: string }) => venue.venueId === venueId)),
    [],
  )
})

test('the programme of an event starts today, or on the first day of its season if the event is closed', async () => {
  const setSeason = (action: 'open' | 'close') =>
    fetch(new URL('/season', platform.origin), { method: 'POST', body: new URLSearchParams({ [action]: 'ZANO_MV_WL' }) })
  const firstDay = async () => (await getJson('/api/v2/venues/ZANO_MV_WL/calendars/events')).schedules[0].start.slice(0, 10)
  // The event is closed at first, and its season is expected to begin 60 days from today.
  assert.equal(await firstDay(), dayIn('Europe/Vienna', 60))
  await setSeason('open')
  assert.equal(await firstDay(), dayIn('Europe/Vienna', 0))
  // Closes the event again, as the other tests share this platform.
  await setSeason('close')
})

test('places and events have unique ids', () => {
  // Ids are compared across all parks, so a place in one park cannot share its id with an event in
  // another.
  assertUnique(parks.flatMap(({ places, events }) => [...places, ...Object.values(events).flat()].map(({ id }) => id)))
})

test('all places are next to a path, and none is in the lake', () => {
  for (const park of parks) {
    // Turns each cell with a way into the point at its centre: column 3 in row 5 becomes (3.5,
    // 5.5).
    const ways = mapGrid(park).flatMap((row, y) => row.flatMap((isWay, x) => (isWay ? [{ x: x + 0.5, y: y + 0.5 }] : [])))
    for (const { id, at } of park.places) {
      assert.ok(!isInLake(planOf(park), at), id)
      assert.ok(
        ways.some(({ x, y }) => Math.hypot(x - at[0], y - at[1]) < 4),
        id,
      )
    }
  }
})

test('generates the same thousand places for each request when MANY_PLACES is set', async () => {
  process.env.MANY_PLACES = '1'
  try {
    for (const { venueId, places } of parks) {
      const { content } = await getJson(`/api/v2/pois?venueId=${venueId}`)
      const ids = content.map(({ id }: Identified) => id)
      assert.equal(ids.length, 1000)
      assertUnique(ids)
      // The generated places are added to the real ones and must not replace them.
      for (const { id } of places) assert.ok(ids.includes(id), id)
      await assertInside(venueId, content)
      const again = await getJson(`/api/v2/pois?venueId=${venueId}`)
      // Compares ids and positions in order, so generating places must not depend on chance that
      // differs between requests.
      const positions = (points: Point[]) => points.map(({ id, location }) => ({ id, location }))
      assert.deepEqual(positions(again.content), positions(content))
    }
  } finally {
    // Runs even if an assertion fails. Otherwise, later tests would get the thousand places too.
    delete process.env.MANY_PLACES
  }
})

// on the last two days, daylight saving time begins or ends
const moments = ['2026-07-04T05:59:00Z', '2026-07-04T12:00:00Z', '2026-07-04T22:30:00Z', '2026-03-08T12:00:00Z', '2026-10-25T12:00:00Z']

for (const timeZone of ['America/Denver', 'Europe/Vienna', 'Asia/Kolkata']) {
  test(`always lists a current and a next showing in ${timeZone}`, () => {
    for (const now of moments.map(Date.parse)) {
      // Hourly showings of 60 minutes leave no gap. The start belongs to a showing and the end
      // does not, so one is current at every moment and the next begins exactly when it ends.
      const [current, next] = showings({ every: 1, lasts: 60, showings: 2 }, timeZone, now)
      assert.ok(Date.parse(current!.start) <= now && now < Date.parse(current!.end))
      assert.equal(next!.start, current!.end)
    }
  })

  test(`lists the evening shows of today and tomorrow with their full length in ${timeZone}`, () => {
    for (const now of moments.map(Date.parse)) {
      // Yesterday is included because its late show can still be running. At 22:30 UTC on 4 July,
      // it is 00:30 in Vienna, and the show from 23:30 lasts until 01:00. That adds an entry at
      // the front, so only the last four are compared below.
      const evenings = showings({ starts: ['20:30', '23:30'], lasts: 90, days: [-1, 0, 1] }, timeZone, now)
      const shown = evenings.map(({ start }) => start.slice(0, 16))
      const days = [0, 1].map((day) => dayIn(timeZone, day, now))
      assert.deepEqual(
        shown.slice(-4),
        days.flatMap((day) => [`${day}T20:30`, `${day}T23:30`]),
      )
      // Parsing takes the UTC offset in each time into account, so this measures the time that
      // really passes, also across midnight.
      for (const { start, end } of evenings) assert.equal(Date.parse(end) - Date.parse(start), 90 * 60_000)
    }
  })
}

test("lists yesterday's late show until it ends", () => {
  const starts = (now: string) =>
    showings({ starts: ['23:30'], lasts: 60, days: [-1, 0] }, 'America/Denver', Date.parse(now)).map(({ start }) => start)
  const [yesterday, today] = ['2026-07-03T23:30:00-06:00', '2026-07-04T23:30:00-06:00']
  // The show from 23:30 ends at 00:30. One minute earlier it is still listed, and at the moment it
  // ends it is gone.
  assert.deepEqual(starts('2026-07-04T00:29:00-06:00'), [yesterday, today])
  assert.deepEqual(starts('2026-07-04T00:30:00-06:00'), [today])
})
