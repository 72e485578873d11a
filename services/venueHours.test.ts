import assert from 'node:assert/strict'
import { test } from 'node:test'
import { dayIn, timeIn } from './clock'
import { venueHours } from './data/venueHours'
import { media } from './media'

const venueIds = ['ZANO_CR', 'ZANO_CR_SD', 'ZANO_MV', 'ZANO_MV_WL', 'ZANO_AQ', 'ZANO_OB', 'ZANO_KRB']

test('uses the UTC offset of the given day', () => {
  assert.equal(timeIn('America/Denver', '2026-03-07', '10:00'), '2026-03-07T10:00:00-07:00')
  assert.equal(timeIn('America/Denver', '2026-03-08', '10:00'), '2026-03-08T10:00:00-06:00')
  assert.equal(timeIn('Asia/Kolkata', '2026-03-08', '16:30'), '2026-03-08T16:30:00+05:30')
})

test('has opening hours with valid times and icons for each venue', async () => {
  for (const venueId of venueIds) {
    const rows = venueHours(venueId, 120, { platform: '', shop: '' }).days.flatMap(({ hours }) => hours)
    assert.ok(rows.length > 0, venueId)
    for (const { schedule } of rows) if (schedule) assert.ok(Date.parse(schedule.end) > Date.parse(schedule.start), venueId)
    for (const url of new Set(rows.map(({ url }) => url))) assert.equal((await media.request(url)).status, 200, url)
  }
})

test("starts with today in the venue's time zone", () => {
  const { days } = venueHours('ZANO_OB', 2, { platform: '', shop: '' })
  assert.deepEqual(
    days.map(({ date }) => date),
    [dayIn('Asia/Tokyo', 0), dayIn('Asia/Tokyo', 1)],
  )
})
